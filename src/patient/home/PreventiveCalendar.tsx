import type { BackendAccess } from "@/core/request";
import { NotYetBuilt } from "./NotYetBuilt";

export interface PreventiveCalendarProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  /** A doctor's patient; without one, the patient whom the headers select. */
  patientId?: string | number;
  patientMode?: boolean;
}

export function PreventiveCalendar({ isOpen, onClose }: PreventiveCalendarProps) {
  return <NotYetBuilt isOpen={isOpen} onClose={onClose} titleKey="phm_prev_t" />;
}
