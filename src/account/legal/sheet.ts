import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";

/** The legal texts are long, and most visits never open them. */
export const LegalModal = sheetOnDemand(async () => (await import("../LegalModal")).LegalModal);
