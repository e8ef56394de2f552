import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { Card } from "@/ui/Card";
import { SelectField } from "@/ui/fields/SelectField";
import { chooseTimezone, getTimezone } from "./api";
import { zoneChoice } from "./patientTimeZones";

/** The zone by which the patient's doses and reminders are timed. */
export function TimeZoneCard(access: BackendAccess) {
  const { t } = useI18n();
  const stored = useLoad(access, getTimezone);
  const choose = useAction(access, chooseTimezone, {
    failure: { otherwise: "kiosk_link_error", detail: "ignored" },
    repeat: "queue",
    onDone: (_answer, timezone) =>
      stored.replace((now) => ({ ...now, timezone, manual: timezone !== "auto" })),
    reload: stored.reload,
  });

  const zone = shownOf(stored);
  if (!zone) return null;
  const { value, options } = zoneChoice(zone, t);
  return (
    <Card className="p-4 sm:p-6">
      <SelectField
        label={t("tz_title")}
        hint={t("tz_help")}
        value={choose.pending.at(-1)?.[0] ?? value}
        options={options}
        onChange={choose.run}
      />
    </Card>
  );
}
