import { weekdayNames } from "@/core/calendar";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { WEEKDAY_KEYS, type WeeklyOpeningHours } from "@/listing/openingHours";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";

interface HoursCardProps {
  hours: WeeklyOpeningHours;
  onChange: (hours: WeeklyOpeningHours) => void;
}

export function HoursCard({ hours, onChange }: HoursCardProps) {
  const { t, locale } = useI18n();
  const names = weekdayNames(locale).map((name) => capFirst(name));
  return (
    <TitledCard title={t("cm_hours_title")}>
      <div className="flex flex-col gap-2">
        {WEEKDAY_KEYS.map((day, place) => (
          <div key={day} className="flex flex-wrap items-center gap-x-3 gap-y-1">
            <span aria-hidden className="w-24 text-sm font-semibold">
              {names[place]}
            </span>
            <TextField
              label={names[place]}
              labelHidden
              placeholder={t("cm_hours_ph")}
              dir="auto"
              value={hours[day] ?? ""}
              onChange={(text) => onChange({ ...hours, [day]: text })}
              className="flex-1 basis-44"
            />
          </div>
        ))}
      </div>
    </TitledCard>
  );
}
