/*
 * Gathers what concerns the circle around a person: who cares for them, inviting others, photos,
 * the caregiver's notifications, joining another person by code, and logging out. Caregivers
 * arrive already loading from the parent, and preferences are saved through the panel. Leaving,
 * kiosk codes, sheets and logout are handed to the parent.
 */
import { Images, LogOut } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { TitledCard } from "@/ui/TitledCard";
import type { Caregiver } from "../care/api";
import { CaregiverList } from "../care/CaregiverList";
import { InviteButton } from "../care/InviteButton";
import { JoinForm } from "../care/JoinForm";
import { PrefBox } from "../care/PrefBox";
import { PrefTime } from "../care/PrefTime";
import { shownName } from "../care/personStatus";
import type { TabProps } from "./tabProps";

/**
 * Adds the caregivers to the props that the tabs share, as this tab needs them besides.
 */
export function FamilyTab(props: TabProps & { caregivers: Load<Caregiver[]> }) {
  const { panel, person, caregivers, onOpenSheet, onLeft, onKioskCode, onLogout } = props;
  const { t } = useI18n();
  // Spread into each box and time field, so that they all read the same entry. A saved change
  // shows at once, because the panel lays pending changes over `person`, and it reverts if saving
  // fails.
  const prefs = { person, onSave: panel.saveFamilyPref };
  return (
    <>
      <TitledCard title={t("fcare_who_cares_title", { name: shownName(person, t) })}>
        <CaregiverList panel={panel} person={person} caregivers={caregivers} onLeft={onLeft} />
        <InviteButton variant="soft" access={panel.access} person={person} />
      </TitledCard>
      <Button variant="secondary" icon={Images} onClick={() => onOpenSheet("photos")}>
        {t("fphotos_button")}
      </Button>
      <TitledCard title={t("fam_notifications")}>
        <div>
          <PrefBox {...prefs} field="weekly_summary" />
          <PrefBox {...prefs} field="morning_check" />
          <PrefBox {...prefs} field="daily_checkin" />
          <PrefTime {...prefs} field="check_time" />
          <PrefTime {...prefs} field="checkin_time" />
          <PrefBox {...prefs} field="routine_alert" />
        </div>
      </TitledCard>
      <TitledCard title={t("fam_add_person")}>
        <JoinForm panel={panel} label={t("fam_code")} submitLabel={t("fam_join")} onKioskCode={onKioskCode} />
      </TitledCard>
      <Button variant="ghost" icon={LogOut} onClick={onLogout}>
        {t("fam_logout")}
      </Button>
    </>
  );
}
