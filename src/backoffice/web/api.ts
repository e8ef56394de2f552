import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, request, requestFile, requestJson, requestList } from "@/core/request";

export const LEAD_STATUSES = ["new", "contacted", "closed"] as const;
export type LeadStatus = (typeof LEAD_STATUSES)[number];

/** A request for information or a demonstration, sent from the public website. */
export interface WebLead {
  id: RecordId;
  name: string;
  organization?: string;
  /** "doctor", "clinic", "patient" or "other". */
  kind?: string;
  created_at?: string;
  language?: string;
  status: LeadStatus;
  message?: string;
  email?: string;
  phone?: string;
}

export const listLeads = (access: BackendAccess) => requestList<WebLead>(access, "/api/admin/leads");

export const setLeadStatus = (access: BackendAccess, id: WebLead["id"], status: LeadStatus) =>
  request(access, "/api/admin/leads/:id", { method: "PATCH", params: { id }, json: { status } });

export const RANKINGS = ["pages", "clicks", "referrers", "languages", "devices"] as const;

export interface WebStats extends Record<(typeof RANKINGS)[number], { name: string; count: number }[]> {
  views?: number;
  visitors?: number;
  series: { day: string; views: number }[];
}

export async function getWebStats(access: BackendAccess, days: number): Promise<WebStats> {
  const stats = await requestJson<WebStats>(access, "/api/admin/web-stats", { query: { days } });
  const lists = [...RANKINGS, "series" as const].map((name) => [name, listOf<unknown>(stats[name])]);
  return { ...stats, ...Object.fromEntries(lists) };
}

export interface NewsletterSubscriber {
  email: string;
  role?: string;
  language?: string;
  subscribed_at?: string;
}

export const listSubscribers = (access: BackendAccess) =>
  requestList<NewsletterSubscriber>(access, "/api/newsletter/subscribers");

export const getSubscribersFile = (access: BackendAccess) =>
  requestFile(access, "/api/newsletter/subscribers.csv");
