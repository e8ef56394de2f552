import type { PatientBarProps } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface BookAppointmentProps extends PatientBarProps {
  apiUrl: string;
  token?: string;
  doctorId: string;
  onBack: () => void;
  onBooked: () => void;
  onViewProfile: () => void;
}

export function BookAppointment(_props: BookAppointmentProps) {
  return <ComingSoon />;
}
