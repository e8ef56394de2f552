import type { ReactNode } from "react";
import type { BackendAccess } from "@/core/request";
import type { DoctorListing } from "@/listing/doctorListing";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorProfileFormProps extends BackendAccess {
  /** Without one, the form creates the listing. */
  existingProfile?: DoctorListing;
  onSaved: (listing: DoctorListing) => void;
  onBack?: () => void;
  headerExtra?: ReactNode;
}

export function DoctorProfileForm(_props: DoctorProfileFormProps) {
  return <ComingSoon />;
}
