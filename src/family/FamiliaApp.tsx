import { useState } from "react";
import { accessWith } from "@/core/request";
import { readLocal, writeLocal } from "@/core/storage";
import { useKioskCode } from "@/session/useKioskCode";
import { LoadingState } from "@/ui/LoadingState";
import { type OpenSheet, PersonSheet } from "./care/PersonSheet";
import { useFamilyPanel } from "./care/useFamilyPanel";
import { AppHeader } from "./familyApp/AppHeader";
import { AppTabs, type FamilyAppTab } from "./familyApp/AppTabs";
import { PersonPicker } from "./familyApp/PersonPicker";
import { PersonTabs } from "./familyApp/PersonTabs";
import { Welcome } from "./familyApp/Welcome";
import { KioskPairingApproval } from "./KioskPairingApproval";

interface FamiliaAppProps {
  apiUrl: string;
  token: string;
  onLogout: () => void;
}

const CHOSEN_KEY = "telau_familia_patient";

/** The whole application of the family flavour: one relative at a time, in five tabs. */
export function FamiliaApp({ apiUrl, token, onLogout }: FamiliaAppProps) {
  const access = accessWith(token, apiUrl);
  const panel = useFamilyPanel(access);
  const kiosk = useKioskCode();
  const [chosenId, setChosenId] = useState(() => readLocal(CHOSEN_KEY));
  const [tab, setTab] = useState<FamilyAppTab>("home");
  const [sheet, setSheet] = useState<OpenSheet>();
  const { people = [] } = panel;
  const person = people.find(({ patient_id }) => patient_id === chosenId) ?? people[0];
  const account = { panel, onKioskCode: kiosk.take, onLogout };

  function choose(patientId: string) {
    writeLocal(CHOSEN_KEY, patientId);
    setChosenId(patientId);
    setTab("home");
  }

  function closeSheet() {
    if (sheet?.kind !== "call" && sheet?.kind !== "photos") panel.reloadFamilyPanel();
    setSheet(undefined);
  }

  return (
    <>
      {!panel.begun && <LoadingState className="min-h-dvh" />}
      {panel.begun && !person && <Welcome {...account} />}
      {person && (
        <>
          <AppHeader>
            <PersonPicker panel={panel} person={person} onChoose={choose} />
          </AppHeader>
          <PersonTabs
            key={person.patient_id}
            {...account}
            person={person}
            tab={tab}
            onOpenSheet={(kind) => setSheet({ kind, person })}
            onLeft={() => setChosenId(undefined)}
          />
          <AppTabs tab={tab} onChange={setTab} />
        </>
      )}
      {sheet && <PersonSheet {...sheet} access={access} onClose={closeSheet} />}
      {kiosk.code && (
        <KioskPairingApproval
          key={kiosk.code}
          apiUrl={apiUrl}
          authorization={`Bearer ${token}`}
          code={kiosk.code}
          allowSelf={false}
          onClose={() => {
            kiosk.clear();
            panel.reloadFamilyPanel();
          }}
        />
      )}
    </>
  );
}
