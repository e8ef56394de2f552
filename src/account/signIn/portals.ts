import { type LucideIcon, ShieldCheck, Stethoscope, UserRound } from "lucide-react";
import type { TextKey } from "@/i18n/lookup";
import type { Role } from "@/session/auth";
import { classes } from "@/ui/classes";

interface Portal {
  icon: LucideIcon;
  title: TextKey;
  /** An example of the user name, inside the empty field. */
  placeholder: TextKey;
  /** Re-points the brand colour, so that every control of the kit inside takes the portal's own. */
  accent: string;
}

export const PORTALS: Record<Role, Portal> = {
  patient: {
    icon: UserRound,
    title: "patient_portal_title",
    placeholder: "patient_placeholder",
    accent: classes(
      "[--color-brand:#007d6f] [--color-brand-strong:#006558] [--text-color-brand:var(--text-color-teal)]",
      "[--color-brand-soft:var(--color-teal-soft)] [--color-brand-line:var(--color-teal-line)]",
    ),
  },
  doctor: {
    icon: Stethoscope,
    title: "doctor_login_title",
    placeholder: "doctor_placeholder",
    accent: "",
  },
  verifier: {
    icon: ShieldCheck,
    title: "verifier_login_title",
    placeholder: "verifier_placeholder",
    accent: classes(
      "[--color-brand:#475569] [--color-brand-strong:#334155] [--text-color-brand:var(--color-ink)]",
      "[--color-brand-soft:var(--color-sunken)] [--color-brand-line:var(--color-line-strong)]",
    ),
  },
};
