import { Avatar, initialsOf } from "@/ui/Avatar";

interface DoctorPhotoProps {
  name: string;
  src?: string;
  className?: string;
}

/** The signed-in doctor, on the buttons that lead to the profile. */
export function DoctorPhoto({ name, src, className = "size-10" }: DoctorPhotoProps) {
  return <Avatar sources={[src]} fallback={initialsOf(name) || "DR"} className={className} />;
}
