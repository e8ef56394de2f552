import { Circle, CircleCheck } from "lucide-react";
import type { Translate } from "@/i18n/lookup";
import { classes } from "@/ui/classes";
import { PASSWORD_RULES, passwordStrength } from "./signIn/passwordRules";

interface PasswordStrengthProps {
  password: string;
  t: Translate;
}

const fills = { weak: "bg-danger", medium: "hue-amber bg-hue", strong: "bg-success" };
const words = { weak: "text-danger", medium: "text-warning", strong: "text-success" };

/** Tells how good a new password is. It only advises: no form refuses a password because of it. */
export function PasswordStrength({ password, t }: PasswordStrengthProps) {
  const { score, level } = passwordStrength(password);
  return (
    <div aria-live="polite" className="text-xs">
      <div aria-hidden className="flex gap-1.5">
        {PASSWORD_RULES.map((rule, position) => (
          <span
            key={rule.label}
            className={classes(
              "h-1.5 flex-1 rounded-full transition-colors",
              position < score ? fills[level] : "bg-sunken",
            )}
          />
        ))}
      </div>
      {password && (
        <p className="mt-2 font-semibold">
          {t("pwd_strength_label")}: <span className={words[level]}>{t(`pwd_strength_${level}`)}</span>
        </p>
      )}
      <ul className="mt-2 grid grid-cols-2 gap-x-3 gap-y-1">
        {PASSWORD_RULES.map((rule) => {
          const met = rule.isMet(password);
          const Icon = met ? CircleCheck : Circle;
          return (
            <li
              key={rule.label}
              aria-atomic
              className={classes("flex items-center gap-1.5", met ? "text-success" : "text-muted")}
            >
              <Icon size={14} aria-hidden className="shrink-0" />
              {t(rule.label)}
              {met && <span className="sr-only">✓</span>}
            </li>
          );
        })}
      </ul>
    </div>
  );
}
