import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";

export const FamilyVideoCall = sheetOnDemand(async () => (await import("./FamilyVideoCall")).FamilyVideoCall);
