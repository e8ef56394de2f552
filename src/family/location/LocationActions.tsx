import { Navigation, Share2, ShieldCheck } from "lucide-react";
import { directionsUrl } from "@/core/directions";
import { share, shareByWhatsApp } from "@/core/sharing";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { Notice } from "@/ui/Notice";
import type { Fix, SafeZone } from "./api";
import { shareText } from "./whereabouts";

interface LocationActionsProps {
  name: string;
  fix: Fix;
  zone?: SafeZone;
  outside?: boolean;
  /** Nobody knows any more whether the person is still inside. */
  outdated: boolean;
  onEdit: () => void;
}

export function LocationActions({ name, fix, zone, outside, outdated, onEdit }: LocationActionsProps) {
  const i18n = useI18n();
  const { t } = i18n;

  function sharePosition() {
    const text = shareText(fix, name, i18n);
    void share({ text }, () => shareByWhatsApp(text), "final");
  }

  return (
    <>
      {zone && (outside || !outdated) && (
        <Notice
          tone={outside ? "danger" : "success"}
          title={t(outside ? "loc_outside" : "loc_inside", { zone: zone.label || t("loc_zone_default") })}
        />
      )}
      <div className="flex flex-wrap gap-3 *:grow">
        <ButtonLink variant="primary" icon={Navigation} href={directionsUrl([fix.lat, fix.lng])}>
          {t("loc_directions")}
        </ButtonLink>
        <Button variant="secondary" icon={Share2} onClick={sharePosition}>
          {t("loc_share")}
        </Button>
        <Button variant="soft" icon={ShieldCheck} onClick={onEdit} className="w-full">
          {t(zone ? "loc_zone_change" : "loc_zone_set")}
        </Button>
      </div>
    </>
  );
}
