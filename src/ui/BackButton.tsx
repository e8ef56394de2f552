import { ArrowLeft } from "lucide-react";
import type { ComponentProps } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "./classes";

interface BackButtonProps extends Omit<ComponentProps<"button">, "children"> {
  /** Without one, the word for "back". */
  label?: string;
  /** A round button; the label stays as its name and tooltip. Senior mode writes it out, except on a phone. */
  iconOnly?: boolean;
  /** Beside a title: with larger text a phone shows the arrow alone. */
  yieldsRoom?: boolean;
}

export function BackButton({
  label,
  iconOnly = false,
  yieldsRoom = false,
  className,
  ...rest
}: BackButtonProps) {
  const { t } = useI18n();
  const name = label ?? t("back");

  if (iconOnly) {
    return (
      <button
        type="button"
        aria-label={name}
        title={name}
        className={classes(
          "inline-flex size-11 shrink-0 items-center justify-center rounded-full border border-line bg-surface",
          "shadow-sm transition hover:bg-sunken active:scale-95 senior:h-14 senior:w-auto senior:min-w-14 senior:gap-2 sm:senior:px-5",
          className,
        )}
        {...rest}
      >
        <ArrowLeft size={20} aria-hidden className="shrink-0 rtl:-scale-x-100" />
        <span aria-hidden className="hidden text-lg font-bold sm:senior:inline">
          {t("back")}
        </span>
      </button>
    );
  }
  return (
    <button
      type="button"
      className={classes(
        "-ms-2 inline-flex min-h-11 items-center gap-2 self-start rounded-md px-2 text-sm font-bold text-muted",
        "transition-colors hover:text-ink senior:min-h-14 senior:min-w-14 senior:text-lg",
        className,
      )}
      {...rest}
    >
      <ArrowLeft size={18} aria-hidden className="shrink-0 rtl:-scale-x-100" />
      <span className={yieldsRoom ? "max-sm:large-text:sr-only" : undefined}>{name}</span>
    </button>
  );
}
