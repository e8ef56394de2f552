import { type BackendAccess, listOf, request, requestJson } from "@/core/request";
import type { DosedMedication } from "./doses";

/** One medicine of a person's plan, with today's doses. */
export interface Medication extends DosedMedication {
  id: number | string;
  medication_name: string;
  dosage?: string | null;
  /** The times or the moment as somebody wrote them: "08:00, 20:00", "por la noche". */
  time_of_day?: string | null;
}

export interface MedicationPlan {
  /** The day that the doses' marks belong to. Only compared: its form is the backend's own. */
  date: string;
  reminders: Medication[];
}

export async function getMedicationPlan(access: BackendAccess): Promise<MedicationPlan> {
  const { date, reminders } = await requestJson<Partial<MedicationPlan>>(access, "/api/medications");
  return { date: date ?? "", reminders: listOf(reminders) };
}

/** Marks a dose of today as taken; without a time, the only one of the day. */
export function logDose(access: BackendAccess, medicationId: Medication["id"], time?: string | null) {
  return request(access, "/api/medications/:id/log", {
    method: "POST",
    params: { id: medicationId },
    query: { dose: time || undefined },
  });
}
