import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";
import type { DoctorPatient } from "./api";

export interface DoctorDocumentUploadProps extends BackendAccess {
  patients?: DoctorPatient[];
  onBack: () => void;
  onOpenPatient?: (patient: DoctorPatient) => void;
}

export function DoctorDocumentUpload(_props: DoctorDocumentUploadProps) {
  return <ComingSoon />;
}
