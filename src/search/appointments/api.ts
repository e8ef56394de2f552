import type { RecordId } from "@/core/ids";
import { type BackendAccess, requestList } from "@/core/request";
import { type Appointment, listAppointments } from "@/listing/appointment/api";

export type AppointmentTab = "upcoming" | "all" | "cancelled" | "past";

export async function listAppointmentsOfTab(
  access: BackendAccess,
  tab: AppointmentTab,
): Promise<Appointment[]> {
  const appointments = await listAppointments(access, tab === "upcoming" || tab === "past" ? tab : undefined);
  return appointments.filter(({ status }) => tab !== "cancelled" || status === "cancelled");
}

const listIds = async (access: BackendAccess, path: string) =>
  (await requestList<RecordId>(access, path)).map(String);

/** The ids of the appointments that have their review. */
export const listRated = (access: BackendAccess) => listIds(access, "/api/reviews/mine/appointments");

/** The ids of the completed appointments that can't have one. */
export const listUnratable = (access: BackendAccess) => listIds(access, "/api/reviews/mine/unavailable");
