import type { BackendAccess } from "@/core/request";
import type { DoctorPatient } from "@/doctor/workspace/api";
import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/FullScreenPage";

export interface ScribeSoapModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  /** The patient that the note is about, as the list names them. */
  patientData?: DoctorPatient;
}

export function ScribeSoapModal({ isOpen, onClose }: ScribeSoapModalProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
