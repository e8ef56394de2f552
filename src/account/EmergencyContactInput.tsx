import { useState } from "react";
import {
  type EmergencyContact,
  formatEmergencyContact,
  parseEmergencyContact,
  typedName,
  typedPhone,
} from "@/health/emergencyContact";
import { useI18n } from "@/i18n/useI18n";
import { TextField } from "@/ui/fields/TextField";

interface EmergencyContactInputProps {
  value: string;
  onChange: (value: string) => void;
  idPrefix?: string;
}

/** Edits the main contact of the stored text as a name and a telephone; the rest of the text stays. */
export function EmergencyContactInput({
  value,
  onChange,
  idPrefix = "emergency",
}: EmergencyContactInputProps) {
  const { t } = useI18n();
  const [parts, setParts] = useState(() => parseEmergencyContact(value));
  const [known, setKnown] = useState(value);

  // Only a change from outside is read. What was typed here keeps the blank that its text has lost.
  if (value !== known) {
    setKnown(value);
    setParts(parseEmergencyContact(value));
  }

  function edit(change: Partial<EmergencyContact>) {
    const next = { ...parts, ...change };
    const text = formatEmergencyContact(next.name, next.phone, next.rest);
    setParts(next);
    setKnown(text);
    onChange(text);
  }

  return (
    <div className="grid gap-4 sm:grid-cols-2">
      <TextField
        id={`${idPrefix}-name`}
        label={t("emergency_contact_name")}
        value={parts.name}
        onChange={(name) => edit({ name: typedName(name) })}
        maxLength={120}
        autoComplete="off"
        placeholder={t("emergency_contact_name_ph")}
      />
      <TextField
        id={`${idPrefix}-phone`}
        label={t("emergency_contact_phone")}
        type="tel"
        inputMode="tel"
        value={parts.phone}
        onChange={(phone) => edit({ phone: typedPhone(phone) })}
        maxLength={30}
        autoComplete="off"
        placeholder="+34 600 123 456"
      />
    </div>
  );
}
