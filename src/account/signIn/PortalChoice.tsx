/*
 * Offers the patient and doctor portals as large cards and the verifier portal as a small text
 * button beneath them, and reports the pick through onChoose. It holds no state of its own:
 * lastPortal comes from the caller and decides which button takes the focus when the screen
 * appears.
 */
import { ChevronRight, Lock } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { Role } from "@/session/auth";
import { classes } from "@/ui/classes";
import { Wordmark } from "@/ui/Wordmark";
import { BrandHeader } from "./AuthLayout";
import { PORTALS } from "./portals";

/**
 * The order here is the order on screen. "as const" keeps each portal a literal type, so that it
 * can index PORTALS and be passed to onChoose; as a plain string it would fit neither.
 */
const choices = [
  { portal: "patient", name: "i_am_patient", about: "patient_desc" },
  { portal: "doctor", name: "i_am_doctor", about: "doctor_desc" },
] as const;

interface PortalChoiceProps {
  /** The one that the person comes back from: the keyboard goes on there. */
  lastPortal?: Role;
  /**
   * Reports a wish, not a right: whether the account may enter is decided by admit, once the
   * backend has answered.
   */
  onChoose: (portal: Role) => void;
}

/** The first question anyone is asked: who are you? */
export function PortalChoice({ lastPortal, onChoose }: PortalChoiceProps) {
  const { t } = useI18n();
  return (
    <div className="animate-rise-in">
      <BrandHeader t={t} />
      <h1 className="text-center text-lg font-medium text-muted">
        {t("auth_welcome_pre")}
        <Wordmark className="mx-auto mt-2 w-44" />
      </h1>
      <p className="mt-3 mb-8 text-center text-muted">{t("portal_select")}</p>

      <div className="@container flex flex-col gap-4">
        {choices.map(({ portal, name, about }) => {
          // The accent sets CSS variables on the button itself, so brand classes such as
          // text-brand inside it follow the portal while the page around it keeps its colours. The
          // icon is renamed to Icon because JSX reads a lowercase tag as an HTML element.
          const { icon: Icon, accent } = PORTALS[portal];
          return (
            <button
              key={portal}
              type="button"
              autoFocus={portal === lastPortal}
              onClick={() => onChoose(portal)}
              className={classes(
                accent,
                "flex items-center gap-4 rounded-xl border border-line bg-surface p-5 text-start shadow-sm @max-2xs:gap-3 @max-2xs:p-4",
                "transition hover:border-brand hover:shadow-md",
              )}
            >
              <span className="flex size-14 shrink-0 items-center justify-center rounded-lg bg-brand-soft text-brand">
                <Icon size={28} aria-hidden />
              </span>
              <span className="min-w-0 flex-1">
                <span className="block text-lg font-bold">{t(name)}</span>
                <span className="mt-0.5 block text-sm text-muted">{t(about)}</span>
              </span>
              <ChevronRight
                size={20}
                aria-hidden
                className="shrink-0 text-faint @max-2xs:hidden rtl:-scale-x-100"
              />
            </button>
          );
        })}
      </div>

      <button
        type="button"
        autoFocus={lastPortal === "verifier"}
        onClick={() => onChoose("verifier")}
        className="mx-auto mt-6 block min-h-11 rounded-md px-3 text-sm text-balance text-muted underline underline-offset-4 hover:text-ink"
      >
        <Lock size={14} aria-hidden className="me-2 inline" />
        {t("auth_staff_access")}
      </button>
    </div>
  );
}
