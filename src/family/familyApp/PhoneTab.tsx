import { Settings2, Tablet } from "lucide-react";
import { firstNameOf } from "@/core/names";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";
import { TitledCard } from "@/ui/TitledCard";
import { KioskWarnings } from "../care/KioskWarnings";
import { batteryChip, kioskChip, versionChip } from "../care/personStatus";
import { StatusChips } from "../care/StatusChips";
import type { TabProps } from "./tabProps";

const CHIPS = [kioskChip, batteryChip, versionChip];

export function PhoneTab({ panel, person, onOpenSheet }: TabProps) {
  const { t } = useI18n();
  const { has_kiosk } = person;
  return (
    <>
      {has_kiosk ? (
        <>
          <TitledCard title={t("fam_phone_state")}>
            <StatusChips person={person} rules={CHIPS} outdated={panel.outdated} />
            <KioskWarnings person={person} />
          </TitledCard>
          <Card className="overflow-hidden">
            <ListRow
              start={<IconTile icon={Settings2} className="max-sm:large-text:hidden" />}
              title={t("kset_button")}
              text={t("fam_settings_hint")}
              onClick={() => onOpenSheet("settings")}
              className="-outline-offset-2"
            />
          </Card>
        </>
      ) : (
        <Card className="flex flex-col gap-3 p-4">
          <p className="text-sm">{t("fam_no_kiosk_text", { name: firstNameOf(person.name) })}</p>
        </Card>
      )}
      <Button
        size="lg"
        variant={has_kiosk ? "secondary" : "primary"}
        icon={Tablet}
        onClick={() => onOpenSheet("link")}
      >
        {t(has_kiosk ? "fcare_kiosk_manage" : "fcare_kiosk_connect")}
      </Button>
    </>
  );
}
