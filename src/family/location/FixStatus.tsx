import { BatteryMedium, Radio } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { Fix } from "./api";
import { ageOfFix } from "./whereabouts";

export function FixStatus({ fix, live }: { fix: Fix; live?: boolean }) {
  const i18n = useI18n();
  const { t } = i18n;
  return (
    <p className="flex flex-wrap items-center gap-2 text-xs sm:text-sm text-muted">
      {live && (
        <Badge tone="success" icon={Radio} className="[&>svg]:animate-pulse">
          {t("loc_live")}
        </Badge>
      )}
      <span className="me-auto">{t("loc_updated", { when: ageOfFix(fix, i18n) })}</span>
      {fix.battery !== undefined && <Badge icon={BatteryMedium}>{`${fix.battery}%`}</Badge>}
    </p>
  );
}
