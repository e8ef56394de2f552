import { classes } from "@/ui/classes";
import { SafeImage } from "@/ui/SafeImage";
import { doctorInitials } from "./doctorName";

interface DoctorPhotoProps {
  name: string;
  src?: string | null;
  className?: string;
}

/** The signed-in doctor, on the buttons that lead to the profile. */
export function DoctorPhoto({ name, src, className }: DoctorPhotoProps) {
  return (
    <span
      aria-hidden
      className={classes(
        "flex size-10 shrink-0 items-center justify-center overflow-hidden rounded-full bg-brand-soft text-sm font-bold text-brand",
        className,
      )}
    >
      <SafeImage sources={[src]} alt="" className="size-full object-cover" fallback={doctorInitials(name)} />
    </span>
  );
}
