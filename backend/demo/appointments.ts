import { DEMO_IDS } from "./people";

/** `doctor` is the place among the demonstration doctors; `days` count from today. */
type DemoAppointment = [
  patient: string,
  doctor: number,
  days: number,
  time: string,
  modality: "video" | "in_person",
  status: "pending" | "confirmed" | "completed" | "cancelled",
  reason: string,
];

export const demoAppointments: DemoAppointment[] = [
  [DEMO_IDS.patient, 0, 2, "10:00", "video", "confirmed", "Revisar la analítica de la tiroides"],
  [DEMO_IDS.patient, 3, 9, "17:00", "in_person", "pending", "Revisión de lunares"],
  [DEMO_IDS.patient, 0, -12, "09:30", "in_person", "completed", "Revisión anual"],
  [DEMO_IDS.patient, 6, -30, "12:00", "video", "cancelled", "Revisión"],
  [DEMO_IDS.father, 1, 4, "11:30", "in_person", "confirmed", "Control de la fibrilación auricular"],
  [DEMO_IDS.father, 0, 0, "18:30", "video", "confirmed", "Ajuste de la medicación para la tensión"],
  [DEMO_IDS.mother, 0, 1, "09:00", "in_person", "pending", "Resultado de la densitometría"],
  [DEMO_IDS.mother, 0, -20, "10:30", "in_person", "completed", "Dolor de espalda"],
];
