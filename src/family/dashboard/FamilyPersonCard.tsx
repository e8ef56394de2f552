/*
 * Shows one person: status, day and settings on top, then the action buttons, then whichever lists
 * are open. The open flags come from the parent and take two ways: to `usePersonLists`, which
 * reads a list when it opens, and to the sections below, which show it. The buttons in
 * `PersonActions` change the flags through `onToggle`, so the card keeps no state of its own about
 * them.
 */
import { useId } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Avatar, initialsOf } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { CallLog } from "../care/CallLog";
import { CaregiverList } from "../care/CaregiverList";
import { DayTiles } from "../care/DayTiles";
import { KioskWarnings } from "../care/KioskWarnings";
import {
  alertsChip,
  batteryChip,
  checkinChip,
  kioskChip,
  shownName,
  versionChip,
  zoneChip,
} from "../care/personStatus";
import { StatusChips } from "../care/StatusChips";
import { usePersonLists } from "../care/usePersonLists";
import { WeekSummary } from "../care/WeekSummary";
import { AlertPreferences } from "./AlertPreferences";
import { CardSection } from "./CardSection";
import { PersonActions, type PersonActionsProps } from "./PersonActions";

/**
 * Sits outside the component, so each render passes the same array to `StatusChips`.
 */
const CHIPS = [zoneChip, checkinChip, alertsChip, kioskChip, batteryChip, versionChip];

/**
 * Takes the props of `PersonActions` unchanged, because it hands them all on to it.
 */
export function FamilyPersonCard(props: PersonActionsProps) {
  const { panel, person, open, onToggle } = props;
  const { t } = useI18n();
  // Ties the card's label to its heading; a generated id stays unique with several cards on the
  // page.
  const headingId = useId();
  // Called in the card and not inside the sections: a closed section is unmounted, while the lists
  // loaded here remain for the next opening.
  const { week, calls, caregivers } = usePersonLists(panel.access, person.patient_id, open);
  const name = shownName(person, t);

  // The call section also asks for `has_kiosk`, like its button, so both vanish together if a
  // refresh says that the kiosk is gone. `onLeft` closes the caregivers by toggling, which works
  // because that section exists only while its flag is true.
  return (
    <Card aria-labelledby={headingId} className="flex flex-col gap-4 p-4 sm:p-6">
      <div className="grid gap-x-8 gap-y-4 lg:grid-cols-2">
        <div className="flex min-w-0 flex-col gap-4">
          <header className="flex items-center gap-3">
            <Avatar fallback={initialsOf(name)} className="size-12" />
            <div className="min-w-0">
              <h3 id={headingId} className="text-lg leading-snug font-bold wrap-break-word">
                <bdi>{name}</bdi>
              </h3>
              {person.relationship && <p className="text-sm text-muted">{person.relationship}</p>}
            </div>
          </header>
          <StatusChips person={person} rules={CHIPS} outdated={panel.outdated} />
          <KioskWarnings person={person} />
          <DayTiles person={person} outdated={panel.outdated} />
        </div>
        <AlertPreferences person={person} onSave={panel.saveFamilyPref} />
      </div>
      <PersonActions {...props} />
      {open.calls && person.has_kiosk && (
        <CardSection title={t("fcalls_title", { name })}>
          <CallLog calls={calls} />
        </CardSection>
      )}
      {open.caregivers && (
        <CardSection title={t("fcare_who_cares_title", { name })}>
          <CaregiverList
            panel={panel}
            person={person}
            caregivers={caregivers}
            onLeft={() => onToggle("caregivers")}
          />
          <p className="text-xs text-muted">{t("fcare_who_cares_hint")}</p>
        </CardSection>
      )}
      {open.week && (
        <CardSection title={t("fam_week", { name })}>
          <WeekSummary week={week} />
        </CardSection>
      )}
    </Card>
  );
}
