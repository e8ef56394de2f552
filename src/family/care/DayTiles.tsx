import { useI18n } from "@/i18n/useI18n";
import { ProgressBar } from "@/ui/Progress";
import type { FamilyPanelEntry } from "./api";
import { formatAgo } from "./times";

const tile = "min-w-0 flex-1 basis-32 rounded-lg bg-sunken p-3.5";
const caption = "text-xs font-semibold text-muted";

interface DayTilesProps {
  person: FamilyPanelEntry;
  /** The doses may be yesterday's by now. */
  outdated: boolean;
}

/** Today's doses and the last sign of life. */
export function DayTiles({ person, outdated }: DayTilesProps) {
  const i18n = useI18n();
  const { t } = i18n;
  const { doses_taken: taken = 0, doses_expected = 0 } = person;
  const expected = outdated ? 0 : doses_expected;
  const percent = Math.min(100, Math.round((100 * taken) / expected));
  return (
    <dl className="flex flex-wrap gap-3">
      <div className={tile}>
        <dt className={caption}>{t("fcare_meds_today")}</dt>
        <dd className="text-xl font-bold">
          {expected > 0 ? `${taken}/${expected}` : "—"}
          {expected > 0 && (
            <ProgressBar
              percent={percent}
              tone={percent === 100 ? "success" : "brand"}
              label={t("fcare_meds_today")}
              className="mt-1.5"
            />
          )}
        </dd>
      </div>
      <div className={tile}>
        <dt className={caption}>{t("fcare_last_activity")}</dt>
        <dd className="mt-0.5 text-lg leading-snug font-bold">{formatAgo(person.last_activity, i18n)}</dd>
      </div>
    </dl>
  );
}
