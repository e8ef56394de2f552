import { dotted } from "@/health/freeText";
import { DOSE_MOMENTS, type DoseMoment } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import type { MomentTimes } from "./api";

interface DoseMomentPickerProps {
  value: DoseMoment[];
  /** Always in the order of the day. */
  onChange: (moments: DoseMoment[]) => void;
  times?: MomentTimes;
}

export function DoseMomentPicker({ value, onChange, times }: DoseMomentPickerProps) {
  const { t } = useI18n();
  const flip = (moment: DoseMoment) =>
    onChange(DOSE_MOMENTS.filter((one) => value.includes(one) !== (one === moment)));

  return (
    <fieldset className="min-w-0">
      <legend className="mb-1.5 text-sm font-semibold">{t("mom_pick")}</legend>
      <div className="grid grid-cols-[repeat(auto-fit,minmax(9.5rem,1fr))] gap-2">
        {DOSE_MOMENTS.map((moment) => (
          <Button
            key={moment}
            variant={value.includes(moment) ? "primary" : "secondary"}
            aria-pressed={value.includes(moment)}
            onClick={() => flip(moment)}
            className="px-2!"
          >
            {dotted(t(`mom_${moment}`), times?.[moment])}
          </Button>
        ))}
      </div>
    </fieldset>
  );
}
