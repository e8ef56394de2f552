import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";

/** Fetched when somebody first opens them: the home itself has to be there at once. */
export const ContactSupportModal = sheetOnDemand(
  async () => (await import("../support/ContactSupportModal")).ContactSupportModal,
);
export const CognitiveGamesModal = sheetOnDemand(
  async () => (await import("../CognitiveGamesModal")).CognitiveGamesModal,
);
export const PreventiveCalendar = sheetOnDemand(
  async () => (await import("../PreventiveCalendar")).PreventiveCalendar,
);
export const SecuritySheet = sheetOnDemand(async () => (await import("../bars/SecuritySheet")).SecuritySheet);
