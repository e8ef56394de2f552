import { useI18n } from "@/i18n/useI18n";
import { MODALITY_LABEL_KEYS, type Modality } from "@/listing/doctorListing";
import { SelectField } from "@/ui/fields/SelectField";

interface ModalityFieldProps {
  value: Modality;
  choices: Modality[];
  onChange: (modality: Modality) => void;
}

export function ModalityField({ choices, ...field }: ModalityFieldProps) {
  const { t } = useI18n();
  const options = choices.map((value) => ({ value, label: t(MODALITY_LABEL_KEYS[value]) }));
  return <SelectField label={t("docappt_modality")} options={options} {...field} />;
}
