import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { TextField } from "@/ui/fields/TextField";
import type { InvoiceParty } from "./api";

interface PartyFieldsProps {
  legend: string;
  needsNif?: boolean;
  value: InvoiceParty;
  onChange: (party: InvoiceParty) => void;
}

/** The issuer or the recipient. The telephone travels along without a field. */
export function PartyFields({ legend, needsNif, value: party, onChange }: PartyFieldsProps) {
  const { t } = useI18n();
  const field = (name: keyof InvoiceParty, label: TextKey) => ({
    label: t(label),
    labelHidden: true,
    placeholder: t(label),
    value: party[name],
    onChange: (text: string) => onChange({ ...party, [name]: text }),
  });
  return (
    <fieldset className="flex min-w-0 flex-col gap-2 rounded-lg border border-line p-3">
      <legend className="px-1 text-sm font-semibold">{legend}</legend>
      <TextField {...field("name", "inv_name")} required />
      <TextField {...field("nif", needsNif ? "inv_nif_required" : "inv_nif")} required={needsNif} />
      <TextField {...field("address", "inv_address")} />
      <TextField {...field("email", "inv_email")} type="email" />
    </fieldset>
  );
}
