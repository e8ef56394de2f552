import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/FullScreenPage";

export interface PreventiveCalendarProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  /** A doctor's patient; without one, the signed-in person. */
  patientId?: string | number;
  patientMode?: boolean;
}

export function PreventiveCalendar({ isOpen, onClose }: PreventiveCalendarProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
