import { Check } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { ProgressBar } from "@/ui/Progress";

const STEPS = [
  "step_personal_data",
  "step_professional_info",
  "step_verification",
  "step_optional_profile",
] as const;

export function DoctorSignupStepIndicator({ currentStep }: { currentStep: number }) {
  const { t } = useI18n();
  const total = STEPS.length;
  const count = t("doctor_signup_step")
    .replace("{{step}}", `${currentStep}`)
    .replace("{{total}}", `${total}`);
  return (
    <>
      <div className="sm:hidden">
        <p className="flex items-baseline justify-between gap-3 text-sm">
          <strong>{t(STEPS[currentStep - 1]!)}</strong>
          <span className="shrink-0 text-xs text-muted">{count}</span>
        </p>
        <ProgressBar percent={(currentStep / total) * 100} className="mt-2" />
      </div>

      <div className="relative mx-auto w-[85%] max-w-3xl max-sm:hidden">
        <div className="absolute start-[6%] top-5 h-0.5 w-[88%] bg-line-strong" />
        <div
          className="absolute start-[6%] top-5 h-0.5 bg-brand transition-[width]"
          style={{ width: `${((currentStep - 1) / (total - 1)) * 88}%` }}
        />
        <ol aria-label={count} className="relative flex justify-between">
          {STEPS.map((label, place) => {
            const step = place + 1;
            const current = step === currentStep;
            return (
              <li
                key={label}
                aria-current={current ? "step" : undefined}
                className="flex w-[12%] flex-col items-center gap-2"
              >
                <span
                  className={classes(
                    "flex size-10 items-center justify-center rounded-full border-2 text-sm font-bold",
                    step > currentStep
                      ? "border-line-strong bg-surface text-muted"
                      : "border-brand bg-brand text-white",
                    current && "ring-4 ring-brand-line",
                  )}
                >
                  {step < currentStep ? <Check size={18} strokeWidth={3} aria-hidden /> : step}
                </span>
                <span
                  className={classes(
                    "w-36 text-center text-xs",
                    current && "font-bold",
                    step > currentStep && "text-muted",
                  )}
                >
                  {t(label)}
                </span>
              </li>
            );
          })}
        </ol>
      </div>
    </>
  );
}
