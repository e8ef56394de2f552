import { headersFor, tokenOf } from "@/core/identity";
import type { RecordId } from "@/core/ids";
import {
  asRequestError,
  type BackendAccess,
  isRefusal,
  listOf,
  mayBeDone,
  request,
  requestJson,
  requestList,
} from "@/core/request";
import { acceptInvite } from "../invitations";

/** What the backend warns the caregivers about. Times are written "10:00". */
export interface FamilyPrefs {
  weekly_summary?: boolean;
  morning_check?: boolean;
  check_time?: string;
  /** Missing counts as on. */
  routine_alert?: boolean;
  daily_checkin?: boolean;
  checkin_time?: string;
}

interface KioskStatus {
  battery?: number;
  charging?: boolean;
  version?: string;
  /** Whether the kiosk app is the phone's home screen and its dialer, and may send SMS. Older ones don't say. */
  home?: boolean;
  dialer?: boolean;
  sms?: boolean;
}

type CheckinAnswer = "good" | "regular" | "help";

/** One person whom the caregiver looks after. */
export interface FamilyPanelEntry extends FamilyPrefs {
  patient_id: string;
  name?: string;
  relationship?: string;
  has_kiosk?: boolean;
  kiosk_online?: boolean;
  kiosk_status?: KioskStatus;
  outside_zone?: boolean;
  location_sharing?: boolean;
  /** The start of the day that the backend has learnt. */
  usual_start?: string;
  checkin_answer?: CheckinAnswer;
  doses_taken?: number;
  doses_expected?: number;
  alerts_24h?: number;
  last_activity?: string;
}

/** A request for help, or a possible fall. */
export interface FamilyAlert {
  id: RecordId;
  patient_id: string;
  patient_name?: string;
  kind?: string;
  source?: string;
  created_at?: string;
  handled?: boolean;
  handled_by_me?: boolean;
  handled_by_name?: string;
  resolution?: "cancelled" | "helped";
  maps_url?: string;
  /** Whom the kiosk rang, in order. */
  calls?: { name?: string; result?: string }[];
}

export interface Caregiver {
  id: RecordId;
  name?: string;
  relationship?: string;
  me?: boolean;
}

export interface KioskCallLogEntry {
  id: RecordId;
  name?: string;
  number?: string;
  direction?: string;
  answered?: boolean;
  blocked?: boolean;
  duration_s?: number;
  started_at?: string;
}

export interface FamilySummary {
  lines?: string[];
}

export interface FamilyInvite {
  patient_name?: string;
  link: string;
  code: string;
}

/** An alert must find its person, also where one list writes the id as a number and the other as a text. */
const withTextId = <Row extends { patient_id: string }>(row: Row) => ({
  ...row,
  patient_id: String(row.patient_id),
});

export const listPeople = async (access: BackendAccess) =>
  (await requestList<FamilyPanelEntry>(access, "/api/family/panel")).map(withTextId);

export const listAlerts = async (access: BackendAccess) =>
  (await requestList<FamilyAlert>(access, "/api/family/alerts")).map(withTextId);

export const putPref = (access: BackendAccess, patientId: string, change: FamilyPrefs) =>
  request(access, "/api/family/prefs/:patientId", { method: "PUT", params: { patientId }, json: change });

export const handleAlert = (access: BackendAccess, id: FamilyAlert["id"]) =>
  request(access, "/api/family/alerts/:id/handle", { method: "POST", params: { id } });

export const listCaregivers = (access: BackendAccess, patientId: string) =>
  requestList<Caregiver>(access, "/api/family/caregivers/:patientId", { params: { patientId } });

/**
 * Takes a caregiver off a person's list. When only the answer was lost, the panel tells: "try again" would already
 * stand over the next person.
 */
export async function leaveCare(access: BackendAccess, patientId: string, own: Caregiver): Promise<void> {
  const params = { patientId, id: own.id };
  try {
    await request(access, "/api/family/caregivers/:patientId/:id", { method: "DELETE", params });
  } catch (error) {
    if (!mayBeDone(asRequestError(error))) throw error;
    const people = await listPeople(access);
    if (people.some(({ patient_id }) => patient_id === patientId)) throw error;
  }
}

export const listCallLog = (access: BackendAccess, patientId: string) =>
  requestList<KioskCallLogEntry>(access, "/api/family/calls/:patientId", { params: { patientId } });

export async function getWeekSummary(access: BackendAccess, patientId: string): Promise<string[]> {
  const options = { params: { patientId } };
  return listOf((await requestJson<FamilySummary>(access, "/api/family/summary/:patientId", options))?.lines);
}

export const createInvite = (access: BackendAccess, patient_id: string) =>
  requestJson<FamilyInvite>(access, "/api/family/invites", { method: "POST", json: { patient_id } });

/** The caregiver's access while acting for one of their people. */
export const accessFor = ({ apiUrl, authHeaders }: BackendAccess, patientId: string): BackendAccess => ({
  apiUrl,
  authHeaders: headersFor(tokenOf(authHeaders), patientId),
});

/** A typed code is an invitation, or else the one that a kiosk shows. */
export async function tryCode(
  access: BackendAccess,
  code: string,
): Promise<{ name?: string; kioskCode?: string }> {
  try {
    return { name: await acceptInvite(access, code) };
  } catch (error) {
    if (!isRefusal(error, 409)) throw error;
    const detail = (error.body as { detail?: { kind?: string; code?: string } } | null | undefined)?.detail;
    if (detail?.kind !== "kiosk_code") throw error;
    return { kioskCode: detail.code || code };
  }
}
