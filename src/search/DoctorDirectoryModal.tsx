export interface DoctorDirectoryModalProps {
  isOpen: boolean;
  onClose: () => void;
  recommendedSpecialty?: string;
  apiUrl: string;
  patientName?: string;
}

export function DoctorDirectoryModal(_props: DoctorDirectoryModalProps) {
  return null;
}
