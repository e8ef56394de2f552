/*
 * Builds the caregiver's dashboard: urgent alerts, a card for each person, the alert history and
 * the form for joining by code. One `useFamilyPanel` supplies people and alerts to the whole tree,
 * and its actions go down as props. Which lists are open and which sheet shows is kept here rather
 * than in the cards, so one sheet serves them all.
 */
import { useState } from "react";
import { getAccount } from "@/account/userAccount";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { handOver, KIOSK_CODE_EVENT, KIOSK_CODE_KEY } from "@/session/kioskLinks";
import { useLoad } from "@/session/useLoad";
import { Card } from "@/ui/Card";
import { NotLoaded } from "@/ui/NotLoaded";
import { JoinForm } from "../care/JoinForm";
import { type OpenSheet, PersonSheet } from "../care/PersonSheet";
import { UrgentAlerts } from "../care/UrgentAlerts";
import { useFamilyPanel } from "../care/useFamilyPanel";
import type { PersonList } from "../care/usePersonLists";
import { AlertHistory } from "./AlertHistory";
import { FamilyPersonCard } from "./FamilyPersonCard";
import { PhonePrompt } from "./PhonePrompt";

/** How everybody is today. The access is the caregiver's own, also while they act for a relative. */
export function FamilyCarePanel(access: BackendAccess) {
  // The props object itself is the access, which is why it goes whole to the hooks and the
  // children.
  const { t } = useI18n();
  // Loaded for the phone number: the prompt waits for "ready", so that an account still loading or
  // failed isn't taken for one without a phone.
  const account = useLoad(access, getAccount);
  // Passing `account.refresh` rereads the account with each refresh of the panel. The panel starts
  // it without waiting for it.
  const panel = useFamilyPanel(access, account.refresh);
  /** On whose card each list is open. */
  const [openOn, setOpenOn] = useState<Partial<Record<PersonList, string>>>({});
  // Keeps the person's entry as it was at the click; later polls don't replace it while the sheet
  // is open.
  const [sheet, setSheet] = useState<OpenSheet>();
  // Unknown people become an empty list and simply give no cards. `alerts` gets no default,
  // because the history below must tell "unknown" from "none".
  const { people = [], alerts } = panel;

  function closeSheet() {
    // Closing one of these two kinds rereads the panel at once instead of leaving the cards as
    // they are until the next poll. The other kinds just close.
    if (sheet?.kind === "link" || sheet?.kind === "map") panel.reloadFamilyPanel();
    setSheet(undefined);
  }

  // Stands below the hooks, since they must run in every render. After a failed first load `begun`
  // is true as well, so the retry notice and the join form still appear.
  if (!panel.begun) return null;
  return (
    <section className="flex flex-col gap-4">
      <header>
        <p className="text-xs font-bold tracking-wide text-teal uppercase">{t("fcare_kicker")}</p>
        <h2 className="text-2xl font-bold tracking-tight">{t("fcare_title")}</h2>
        <p className="mt-0.5 text-sm text-muted">{t("fcare_sub")}</p>
      </header>
      <UrgentAlerts alerts={alerts} withCalls onTake={panel.takeAlert} />
      {panel.failed && <NotLoaded onRetry={panel.reloadFamilyPanel} />}
      {account.status === "ready" && !account.data?.phone && people.length > 0 && (
        <PhonePrompt
          access={access}
          people={people}
          onSaved={(phone) => account.replace((now) => ({ ...now, phone }))}
        />
      )}
      {people.map((person) => {
        // Each list is open on at most one card, because `openOn` holds one id per list. With {
        // week: "a" }, toggling the week on "b" gives { week: "b" } and closes it on "a"; toggling
        // it on "b" again gives undefined. An open call list is not touched by either step.
        const id = person.patient_id;
        return (
          <FamilyPersonCard
            key={id}
            panel={panel}
            person={person}
            open={{
              week: openOn.week === id,
              calls: openOn.calls === id,
              caregivers: openOn.caregivers === id,
            }}
            onToggle={(list) => setOpenOn((now) => ({ ...now, [list]: now[list] === id ? undefined : id }))}
            onOpenSheet={(kind) => setSheet({ kind, person })}
          />
        );
      })}
      {people.length > 0 && alerts && (alerts.length > 0 || !panel.alertsOutdated) && (
        <AlertHistory alerts={alerts} />
      )}
      <Card className="p-4 sm:p-6">
        <JoinForm
          panel={panel}
          label={t("fcare_have_code")}
          submitLabel={t("fcare_join")}
          minLength={6}
          maxLength={12}
          onKioskCode={(code) => handOver(KIOSK_CODE_KEY, KIOSK_CODE_EVENT, code)}
        />
      </Card>
      {sheet && <PersonSheet {...sheet} access={access} onClose={closeSheet} />}
    </section>
  );
}
