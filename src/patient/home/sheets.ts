import { onDemand } from "@/session/onDemand";

/** Sheets whose code is fetched when somebody first opens them: the home itself has to be there at once. */
export const ContactSupportModal = onDemand(
  async () => (await import("./ContactSupportModal")).ContactSupportModal,
  null,
);
export const CognitiveGamesModal = onDemand(
  async () => (await import("./CognitiveGamesModal")).CognitiveGamesModal,
  null,
);
export const PreventiveCalendar = onDemand(
  async () => (await import("./PreventiveCalendar")).PreventiveCalendar,
  null,
);
export const SecuritySheet = onDemand(async () => (await import("./SecuritySheet")).SecuritySheet, null);
