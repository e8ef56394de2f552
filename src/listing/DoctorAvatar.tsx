import { SafeImage } from "@/ui/SafeImage";
import { doctorInitials } from "./doctorInitials";

interface DoctorAvatarProps {
  avatarUrl?: string | null;
  fullName?: string;
  /** The diameter in pixels, at the usual text size. */
  size?: number;
  /** Behind the initials, which are then white. */
  bgColor?: string;
}

/** A doctor's round photo; the initials without one, or when it can't be loaded. */
export function DoctorAvatar({ avatarUrl, fullName, size = 80, bgColor }: DoctorAvatarProps) {
  const diameter = `${size / 16}rem`;
  const disc = { width: diameter, height: diameter };
  return (
    <SafeImage
      sources={[avatarUrl]}
      alt={fullName ?? ""}
      referrerPolicy="no-referrer"
      className="shrink-0 rounded-full object-cover"
      style={disc}
      fallback={
        <span
          aria-hidden
          className="flex shrink-0 items-center justify-center rounded-full bg-brand-soft font-bold text-brand"
          style={{
            ...disc,
            fontSize: `calc(0.32 * ${diameter})`,
            ...(bgColor && { background: bgColor, color: "white" }),
          }}
        >
          {doctorInitials(fullName)}
        </span>
      }
    />
  );
}
