import { Plus, Trash2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Checkbox } from "@/ui/fields/Checkbox";
import { IconButton } from "@/ui/IconButton";
import { TitledCard } from "@/ui/TitledCard";
import { type KioskSettings, MOST_TRUSTED, NO_NUMBER } from "./kioskSettings";
import { NumberFields } from "./NumberFields";

const FILTERS = [
  ["off", "kset_filter_off"],
  ["hidden", "kset_filter_hidden"],
  ["known", "kset_filter_known"],
] as const;

const SWITCHES = [
  ["shake_sos", "kset_shake", "kset_shake_hint"],
  ["fall_detection", "kset_falls", "kset_falls_hint"],
  ["sos_calls_emergency", "kset_sos_emergency", "kset_sos_emergency_hint"],
  ["missed_dose_sms", "kset_missed_sms", "kset_missed_sms_hint"],
  ["morning_greeting", "kset_morning", "kset_morning_hint"],
  ["night_mode", "kset_night", "kset_night_hint"],
] as const;

const changedAt = <Row,>(rows: Row[], place: number, change: Partial<NoInfer<Row>>) =>
  rows.map((row, at) => (at === place ? { ...row, ...change } : row));

interface SettingsFormProps {
  settings: KioskSettings;
  onChange: (change: Partial<KioskSettings>) => void;
}

export function SettingsForm({ settings, onChange }: SettingsFormProps) {
  const { t } = useI18n();
  const { contacts, trusted } = settings;
  return (
    <>
      <TitledCard role="group" title={t("kset_contacts")} subtitle={t("kset_contacts_hint")}>
        {contacts.map((contact, place) => (
          <div key={place}>
            <NumberFields
              number={contact}
              nameLabel={t("kset_name")}
              row={place + 1}
              onChange={(change) => onChange({ contacts: changedAt(contacts, place, change) })}
            />
            <Checkbox
              label={t("kset_auto_answer")}
              checked={contact.auto_answer}
              onChange={(auto_answer) => onChange({ contacts: changedAt(contacts, place, { auto_answer }) })}
            />
          </div>
        ))}
        <p className="text-xs text-muted">{t("kset_auto_answer_hint")}</p>
      </TitledCard>

      <TitledCard role="group" title={t("kset_filter")}>
        {FILTERS.map(([filter, label]) => (
          <label
            key={filter}
            className="flex min-h-12 cursor-pointer items-center gap-3 rounded-md border border-line-strong px-4 py-2 text-sm has-checked:border-brand has-checked:bg-brand-soft"
          >
            <input
              type="radio"
              name="call_filter"
              checked={settings.call_filter === filter}
              onChange={() => onChange({ call_filter: filter })}
              className="size-5 shrink-0 accent-brand"
            />
            {t(label)}
          </label>
        ))}
        <p className="text-xs text-muted">{t("kset_filter_hint")}</p>
      </TitledCard>

      <TitledCard role="group" title={t("kset_trusted")} subtitle={t("kset_trusted_hint")}>
        {trusted.map((number, place) => (
          <div key={place} className="flex items-center gap-1 pb-1">
            <NumberFields
              number={number}
              nameLabel={t("kset_trusted_name")}
              row={place + 1}
              onChange={(change) => onChange({ trusted: changedAt(trusted, place, change) })}
            />
            <IconButton
              icon={Trash2}
              variant="danger"
              label={t("kset_trusted_remove")}
              onClick={() => onChange({ trusted: trusted.filter((_number, at) => at !== place) })}
            />
          </div>
        ))}
        {trusted.length < MOST_TRUSTED && (
          <Button
            variant="soft"
            icon={Plus}
            onClick={() => onChange({ trusted: [...trusted, NO_NUMBER] })}
            className="sm:self-start"
          >
            {t("kset_trusted_add")}
          </Button>
        )}
      </TitledCard>

      <Card className="divide-y px-4 py-2 sm:px-5">
        {SWITCHES.map(([field, label, hint]) => (
          <Checkbox
            key={field}
            label={<span className="font-semibold">{t(label)}</span>}
            hint={t(hint)}
            checked={settings[field]}
            onChange={(on) => onChange({ [field]: on })}
          />
        ))}
      </Card>
    </>
  );
}
