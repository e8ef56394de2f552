import { Avatar } from "@/ui/Avatar";
import { doctorInitials } from "./doctorName";

interface DoctorPhotoProps {
  name: string;
  src?: string;
  className?: string;
}

/** The signed-in doctor, on the buttons that lead to the profile. */
export function DoctorPhoto({ name, src, className = "size-10" }: DoctorPhotoProps) {
  return <Avatar sources={[src]} fallback={doctorInitials(name)} className={className} />;
}
