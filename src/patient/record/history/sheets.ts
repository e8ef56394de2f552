import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";

export const SymptomCameraModal = sheetOnDemand(
  async () => (await import("@/patient/assistant/SymptomCameraModal")).SymptomCameraModal,
);
export const MyDataModal = sheetOnDemand(async () => (await import("@/account/MyDataModal")).MyDataModal);
