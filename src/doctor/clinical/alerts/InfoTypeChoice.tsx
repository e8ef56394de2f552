import { useI18n } from "@/i18n/useI18n";
import { Checkbox } from "@/ui/fields/Checkbox";
import { type AlertDraft, AlertInfoTypes, typesOf, withTypeToggled } from "./alerts";

export function InfoTypeChoice({
  form,
  onChange,
}: {
  form: AlertDraft;
  onChange: (form: AlertDraft) => void;
}) {
  const { t } = useI18n();
  const chosen = typesOf(form);
  return (
    <fieldset className="min-w-0">
      <legend className="text-sm font-semibold">{t("medalerts_info_type")}</legend>
      <p className="text-xs text-muted">{t("medalerts_info_type_hint")}</p>
      <div className="mt-2 grid gap-2 sm:grid-cols-2">
        {AlertInfoTypes.map(({ id, name, text }) => (
          <Checkbox
            key={id}
            label={<span className="font-semibold">{t(name)}</span>}
            hint={t(text)}
            checked={chosen.includes(id)}
            onChange={() => onChange(withTypeToggled(form, id))}
            className="rounded-md border border-line px-3 transition-colors has-checked:border-brand has-checked:bg-brand-soft"
          />
        ))}
      </div>
      {chosen.length > 1 && (
        <p className="mt-2 text-xs font-semibold text-brand">
          {t("medalerts_types_selected", { count: chosen.length })}
        </p>
      )}
    </fieldset>
  );
}
