import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Checkbox } from "@/ui/fields/Checkbox";
import type { Consents } from "./consents";

interface ConsentCheckboxesProps {
  value: Consents;
  onChange: (value: Consents) => void;
  /** A document's link was pressed. */
  onOpenDoc: (doc: "terms" | "privacy") => void;
  withHealth?: boolean;
  withMarketing?: boolean;
  linkClass?: string;
  boxClass?: string;
}

/** What must be accepted before an account is opened, each with the way to read it. */
export function ConsentCheckboxes({
  value,
  onChange,
  onOpenDoc,
  withHealth = true,
  withMarketing = false,
  linkClass = "text-brand",
  boxClass,
}: ConsentCheckboxesProps) {
  const { t } = useI18n();

  const box = (name: keyof Consents, label: ReactNode, className = boxClass) => (
    <Checkbox
      checked={Boolean(value[name])}
      onChange={(checked) => onChange({ ...value, [name]: checked })}
      label={label}
      className={className}
    />
  );
  const document = (doc: "terms" | "privacy", name: TextKey) => (
    <button
      type="button"
      onClick={() => onOpenDoc(doc)}
      className={`rounded-sm text-start font-semibold underline underline-offset-2 ${linkClass}`}
    >
      {t(name)}
    </button>
  );

  return (
    <div>
      {box(
        "terms",
        <>
          {t("consent_terms_pre")} {document("terms", "signup_terms")}
        </>,
      )}
      {box(
        "privacy",
        <>
          {t("consent_privacy_pre")}{" "}
          {document("privacy", withHealth ? "signup_privacy" : "consent_privacy_doc")}
        </>,
      )}
      {withHealth && box("health", t("consent_health"))}
      {withMarketing &&
        box("marketing", <span className="text-xs text-muted">{t("consent_marketing")}</span>)}
    </div>
  );
}
