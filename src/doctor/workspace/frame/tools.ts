import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";

/** Tools that open over a screen of the workspace. Nothing shows while their code is fetched. */
export const ClinicalCalculator = sheetOnDemand(
  async () => (await import("@/doctor/clinical/ClinicalCalculator")).ClinicalCalculator,
);
export const ScribeSoapModal = sheetOnDemand(
  async () => (await import("@/doctor/clinical/ScribeSoapModal")).ScribeSoapModal,
);
export const PreventiveCalendar = sheetOnDemand(
  async () => (await import("@/patient/home/PreventiveCalendar")).PreventiveCalendar,
);
export const ConsensusMeterModal = sheetOnDemand(
  async () => (await import("@/patient/assistant/ConsensusMeterModal")).ConsensusMeterModal,
);
