import type { ReactNode } from "react";
import type { BackendAccess } from "@/core/request";
import type { DoctorListing } from "@/listing/doctorListing";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorScheduleEditorProps extends BackendAccess {
  /** The listing as the backend gave it; a new doctor has none. */
  doctorProfile?: DoctorListing;
  onProfileUpdated?: () => void;
  onBack: () => void;
  onCompleteProfile?: () => void;
  headerExtra?: ReactNode;
  embedded?: boolean;
}

export function DoctorScheduleEditor(_props: DoctorScheduleEditorProps) {
  return <ComingSoon />;
}
