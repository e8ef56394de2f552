import { useI18n } from "@/i18n/useI18n";
import { SelectField } from "@/ui/fields/SelectField";
import type { Gender } from "./api";

export function GenderField(choice: { value: Gender | ""; onChange: (gender: Gender) => void }) {
  const { t } = useI18n();
  return (
    <SelectField
      required
      placeholder="—"
      label={t("clinicalcalculator_sexo_biologico")}
      options={[
        { value: "male", label: t("clinicalcalculator_hombre") },
        { value: "female", label: t("clinicalcalculator_mujer") },
      ]}
      {...choice}
    />
  );
}
