import { Bell, BellOff } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Switch } from "@/ui/fields/Switch";
import { IconTile } from "@/ui/IconTile";
import { alertFrequencyLabel, alertSourceLabel, alertTypesLabel, dayOf } from "./alerts";
import type { MedicalAlert } from "./api";

export function AlertRow({ alert, onToggle }: { alert: MedicalAlert; onToggle: (active: boolean) => void }) {
  const { t } = useI18n();
  const { name = "", topic, is_active = false } = alert;
  return (
    <li className="flex flex-wrap items-center gap-x-4 gap-y-2 p-4 sm:px-5">
      <IconTile
        icon={is_active ? Bell : BellOff}
        tone={is_active ? "brand" : "neutral"}
        className="max-sm:hidden"
      />
      <div className="min-w-0 flex-1 basis-64 wrap-break-word">
        <h2 className="text-sm font-bold">
          <bdi>{name}</bdi>
        </h2>
        <p className="text-sm text-muted">
          - <bdi>{topic}</bdi> · {alertTypesLabel(t, alert)}
        </p>
        <p className="text-xs text-muted">{alertSourceLabel(t, alert.source)}</p>
      </div>
      <div className="flex items-center gap-3 max-md:w-full">
        <div className="flex min-w-0 flex-1 flex-wrap items-center gap-x-4 gap-y-1">
          <Badge tone={is_active ? "success" : "neutral"}>
            {t(is_active ? "medalerts_active" : "medalerts_inactive")}
          </Badge>
          <p className="text-xs text-muted md:w-44">
            <span className="block font-semibold text-ink">{alertFrequencyLabel(t, alert.frequency)}</span>
            {dayOf(alert)}
          </p>
        </div>
        <div title={t("medalerts_toggle")}>
          <Switch
            checked={is_active}
            onChange={onToggle}
            label=""
            name={`${t("medalerts_toggle")}: ${name}`}
          />
        </div>
      </div>
    </li>
  );
}
