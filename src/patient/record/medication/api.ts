import { formOf } from "@/core/formData";
import { type BackendAccess, listOf, ownAccess, request, requestJson } from "@/core/request";
import type { DoseMoment, Medication } from "@/health/medications";

/** When the patient has each meal, as "08:00". */
export type MomentTimes = Partial<Record<DoseMoment, string>>;

interface DoseMoments {
  times?: MomentTimes;
}

export interface MedicationDraft {
  medication_name: string;
  dosage: string;
  frequency: string;
  time_of_day: string;
  moments: DoseMoment[];
}

export type ExtractedMedication = Partial<Omit<MedicationDraft, "moments">>;
export type DoseTimes = Pick<MedicationDraft, "time_of_day" | "moments">;

export const addMedication = (access: BackendAccess, { moments, ...texts }: MedicationDraft) =>
  request(access, "/api/medications", {
    method: "POST",
    json: moments.length > 0 ? { ...texts, moments } : texts,
  });

export const saveDoseTimes = (
  access: BackendAccess,
  id: Medication["id"],
  { moments, time_of_day }: DoseTimes,
) =>
  request(access, "/api/medications/:id", {
    method: "PATCH",
    params: { id },
    json: moments.length > 0 ? { moments } : { time_of_day },
  });

export const deleteMedication = (access: BackendAccess, id: Medication["id"]) =>
  request(access, "/api/medications/:id", { method: "DELETE", params: { id } });

export const getMomentTimes = async (access: BackendAccess) =>
  (await requestJson<DoseMoments>(access, "/api/medications/moments")).times;

export async function saveMomentTimes(access: BackendAccess, times: MomentTimes) {
  const saved = await requestJson<DoseMoments | undefined>(access, "/api/medications/moments", {
    method: "PUT",
    json: { times },
  });
  return saved?.times ?? times;
}

/** Nothing is stored, so a prescription is read in the name of whoever is signed in, also a relative's. */
export async function extractMedications(access: BackendAccess, files: readonly File[], language: string) {
  const body = formOf({ files, language: language || undefined });
  const answer = await requestJson<{ medications?: ExtractedMedication[] } | undefined>(
    ownAccess(access),
    "/api/documents/extract_medication",
    { method: "POST", body },
  );
  return listOf(answer?.medications).filter(Boolean);
}
