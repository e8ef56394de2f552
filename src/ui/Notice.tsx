import { CircleCheck, Info, type LucideIcon, OctagonAlert, TriangleAlert } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "./classes";
import { toneLook } from "./display/tone";
import { ownDirection } from "./text/ownDirection";

type NoticeTone = "neutral" | "info" | "success" | "warning" | "danger";

interface NoticeProps {
  tone?: NoticeTone;
  title?: ReactNode;
  icon?: LucideIcon;
  /** A button or a link below the text. */
  action?: ReactNode;
  /** A button in the corner that closes it. */
  close?: ReactNode;
  /** In place of the tone's own: a danger is an "alert", the others are a "status". */
  role?: "alert" | "note";
  className?: string;
  children?: ReactNode;
}

const icons: Record<NoticeTone, LucideIcon> = {
  neutral: Info,
  info: Info,
  success: CircleCheck,
  warning: TriangleAlert,
  danger: OctagonAlert,
};

/** Stays on the screen beside what it is about; something short that passes is `notify`. */
export function Notice({
  tone = "info",
  title,
  icon,
  action,
  close,
  role,
  className,
  children,
}: NoticeProps) {
  const Icon = icon ?? icons[tone];
  return (
    <div
      role={role ?? (tone === "danger" ? "alert" : "status")}
      className={classes(
        "relative flex gap-3 rounded-lg border p-4 max-sm:large-text:flex-col max-sm:large-text:gap-1.5",
        toneLook[tone],
        Boolean(close) && "pe-13",
        className,
      )}
    >
      <Icon size={22} aria-hidden className="mt-px shrink-0" />
      <div className="min-w-0 flex-1 text-sm text-ink">
        {title && <p className="font-bold">{title}</p>}
        {ownDirection(children)}
        {action && <div className="mt-3 flex flex-wrap gap-2">{action}</div>}
      </div>
      {close && <div className="absolute end-1 top-1">{close}</div>}
    </div>
  );
}
