import { onDemand } from "@/session/onDemand";

/** Tools that open over a screen of the workspace. Nothing shows while their code is fetched. */
export const ClinicalCalculator = onDemand(
  async () => (await import("@/doctor/clinical/ClinicalCalculator")).ClinicalCalculator,
  null,
);
export const ScribeSoapModal = onDemand(
  async () => (await import("@/doctor/clinical/ScribeSoapModal")).ScribeSoapModal,
  null,
);
export const PreventiveCalendar = onDemand(
  async () => (await import("@/patient/home/PreventiveCalendar")).PreventiveCalendar,
  null,
);
export const ConsensusMeterModal = onDemand(
  async () => (await import("@/patient/assistant/ConsensusMeterModal")).ConsensusMeterModal,
  null,
);
