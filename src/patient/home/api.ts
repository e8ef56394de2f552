import type { UserAccount } from "@/account/userAccount";
import { type BackendAccess, PUBLIC_ACCESS, request, requestJson } from "@/core/request";
import type { FamilyProfile } from "@/session/activeProfile";

/** A person the account may act for, as the chooser shows them. */
export interface ListedProfile extends FamilyProfile {
  photo_url?: string | null;
  /** Doses that this person still has to take today. */
  pending_medications?: number;
}

export async function listProfiles(access: BackendAccess) {
  const answer = await requestJson<{ profiles?: ListedProfile[] } | undefined>(access, "/api/auth/profiles");
  return answer?.profiles ?? [];
}

/** The account stops looking after this person, whose own account and data stay. */
export const removeProfile = (access: BackendAccess, userId: string) =>
  request(access, `/api/auth/profiles/${encodeURIComponent(userId)}`, { method: "DELETE" });

export interface RelativeAccount {
  username: string;
  password: string;
}

/** Sent without a session: nobody is signed in by it or out. */
export const registerRelative = (apiUrl: string, account: RelativeAccount) =>
  request({ ...PUBLIC_ACCESS, apiUrl }, "/api/auth/register", {
    method: "POST",
    json: { ...account, role: "patient" },
  });

/** The relative's own password proves that the account may look after them. */
export const linkProfile = (access: BackendAccess, link: RelativeAccount & { relationship: string }) =>
  request(access, "/api/auth/profiles/link", { method: "POST", json: link });

export interface AccountContact {
  email: string;
  /** Empty to have none. */
  phone: string;
}

/** `verification_sent`: a link to confirm the address is on its way. */
export const saveContact = (access: BackendAccess, contact: AccountContact) =>
  requestJson<UserAccount & { verification_sent?: boolean }>(access, "/api/auth/account/contact", {
    method: "PUT",
    json: contact,
  });

/** False when the backend has sent the link a moment ago. */
export async function sendVerification(access: BackendAccess): Promise<boolean> {
  const answer = await requestJson<{ sent?: boolean } | undefined>(access, "/api/auth/send-verification", {
    method: "POST",
  });
  return Boolean(answer?.sent);
}

export type GameType = "memory_digits" | "speed_math" | "pattern_match";

export interface GameHistory {
  /** Consecutive days with a finished game. */
  streak_days: number;
  /** Which encouragement to show; one that is written out comes as the message. */
  cognitive_wellness_code?: string | null;
  cognitive_wellness_message?: string | null;
  games_breakdown?: Partial<Record<GameType, { best_score?: number }>>;
  recent_sessions?: {
    id: number | string;
    game_type: string;
    score: number;
    accuracy_percentage: number;
    created_at: string;
  }[];
}

export const getGameHistory = (access: BackendAccess) =>
  requestJson<GameHistory>(access, "/api/games/history");

export const recordGameSession = (
  access: BackendAccess,
  type: GameType,
  score: number,
  accuracy: number,
  seconds: number,
) =>
  request(access, "/api/games/record_session", {
    method: "POST",
    json: {
      game_type: type,
      score: Math.round(score),
      accuracy_percentage: Math.round(accuracy),
      duration_seconds: Math.round(seconds * 10) / 10,
      difficulty_level: "normal",
      details: {},
    },
  });

export interface SupportTurn {
  role: "assistant" | "user";
  content: string;
}

interface SupportQuestion {
  /** The whole conversation, the new question last. */
  messages: SupportTurn[];
  language: string;
  session_id?: string;
}

/** Answers a text that arrives in pieces. */
export const askSupport = (access: BackendAccess, { messages, ...question }: SupportQuestion) =>
  request(access, "/api/support/chat", {
    method: "POST",
    json: { messages: messages.map(({ role, content }) => ({ role, content })), ...question },
  });

export interface PreventiveItem {
  id: number | string;
  title: string;
  description: string;
  /** "al_dia", "pendiente", or anything else for a recommendation. */
  status: string;
  /** The colour, which does not follow from the status. */
  status_badge: string;
  recommended_frequency: string;
  target_age_group?: string;
}

export interface PreventiveCalendarData {
  patient_gender: string;
  patient_age: number;
  screenings?: PreventiveItem[];
  vaccines?: PreventiveItem[];
  general_recommendations?: string[];
}

/** Of a doctor's patient; without one, of the person whom the headers name. */
export function loadPreventiveCalendar(access: BackendAccess, locale: string, patientId?: string | number) {
  const query = new URLSearchParams({ lang: locale });
  if (patientId !== undefined) query.set("patient_id", String(patientId));
  return requestJson<PreventiveCalendarData>(access, `/api/surveillance/calendar?${query}`);
}

/** What a colonoscopy and its pathology report have found. */
export interface DigestiveSurveillanceRequest {
  num_adenomas: number;
  max_size_mm: number;
  exam_date: string;
  has_high_grade_dysplasia: boolean;
  has_serrated_ge_10mm: boolean;
  piecemeal_resection_ge_20mm: boolean;
}

export interface DigestiveSurveillanceResult {
  guideline_source: string;
  risk_tier: string;
  /** "green", "orange", or anything else for the highest risk. */
  risk_badge: string;
  interval_text: string;
  next_recommended_date?: string | null;
  clinical_justification: string;
  action_plan?: string[];
  warning_signs?: string[] | null;
}

export const evaluateDigestiveSurveillance = (
  access: BackendAccess,
  locale: string,
  findings: DigestiveSurveillanceRequest,
) =>
  requestJson<DigestiveSurveillanceResult>(
    access,
    `/api/surveillance/digestive/evaluate?${new URLSearchParams({ lang: locale })}`,
    { method: "POST", json: { ...findings, histology_type: "tubular" } },
  );
