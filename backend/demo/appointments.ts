/*
 * Lists the demonstration patients' visits relative to today, so that there are past and coming
 * ones whenever it runs.
 */
import { DEMO_IDS } from "./people";

/** `doctor` is the place among the demonstration doctors; `days` count from today, `turn` from the day's first visit. */
type DemoAppointment = [
  patient: string,
  doctor: number,
  days: number,
  turn: number,
  modality: "video" | "in_person",
  status: "pending" | "confirmed" | "completed" | "cancelled",
  reason: string,
];

/**
 * Status and days must agree: pending or confirmed visits lie ahead, completed or cancelled ones
 * behind. The row with 0 days is confirmed, so it too must be laid out ahead of the clock.
 */
export const demoAppointments: DemoAppointment[] = [
  [DEMO_IDS.patient, 0, 2, 2, "video", "confirmed", "Revisar la analítica de la tiroides"],
  [DEMO_IDS.patient, 3, 9, 2, "video", "pending", "Revisión de lunares"],
  [DEMO_IDS.patient, 0, -12, 1, "in_person", "completed", "Revisión anual"],
  [DEMO_IDS.patient, 6, -30, 6, "video", "cancelled", "Revisión"],
  [DEMO_IDS.father, 1, 4, 5, "in_person", "confirmed", "Control de la fibrilación auricular"],
  [DEMO_IDS.father, 0, 0, 5, "video", "confirmed", "Ajuste de la medicación para la tensión"],
  [DEMO_IDS.mother, 0, 1, 4, "in_person", "pending", "Resultado de la densitometría"],
  [DEMO_IDS.mother, 0, -20, 3, "in_person", "completed", "Dolor de espalda"],
];
