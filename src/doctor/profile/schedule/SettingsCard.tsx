import { Settings2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { DEVICE_ZONE, SCHEDULE_TIME_ZONES, zoneName } from "@/listing/timeZones";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { LoadFailed } from "@/ui/LoadFailed";
import { TitledCard } from "@/ui/TitledCard";
import type { Schedule } from "./useSchedule";

interface SettingsCardProps {
  bound: Schedule["boundSetting"];
  storedZone?: string;
  /** Until the listing is known its settings can't be written over. */
  known: boolean;
  /** Given when the listing could not be loaded. */
  onRetry?: () => void;
}

export function SettingsCard({ bound, storedZone, known, onRetry }: SettingsCardProps) {
  const { t } = useI18n();
  const zones = new Set([DEVICE_ZONE, ...SCHEDULE_TIME_ZONES, storedZone || DEVICE_ZONE]);
  return (
    <TitledCard icon={Settings2} title={t("sched_config_title")}>
      {onRetry ? (
        <LoadFailed onRetry={onRetry} />
      ) : (
        <fieldset disabled={!known} className="grid min-w-0 grid-cols-1 items-end gap-4 sm:grid-cols-3">
          <SelectField
            label={t("book_timezone")}
            options={[...zones].map((zone) => ({ value: zone, label: zoneName(zone) }))}
            {...bound("timezone")}
          />
          <TextField
            type="number"
            min={15}
            max={480}
            step={1}
            label={t("sched_duration")}
            {...bound("appointment_duration_minutes")}
          />
          <TextField
            type="number"
            min={0}
            max={240}
            label={t("sched_buffer")}
            {...bound("appointment_buffer_minutes")}
          />
        </fieldset>
      )}
    </TitledCard>
  );
}
