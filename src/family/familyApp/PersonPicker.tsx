import { ChevronDown, Siren } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { alertTitle, isUrgentAlert } from "../care/alerts";
import type { FamilyPanelEntry } from "../care/api";
import { shownName } from "../care/personStatus";
import type { FamilyPanel } from "../care/useFamilyPanel";

interface PersonPickerProps {
  panel: FamilyPanel;
  person: FamilyPanelEntry;
  onChoose: (patientId: string) => void;
}

/** Whose tabs these are, and a red mark while that person waits for help. */
export function PersonPicker({ panel: { people = [], alerts }, person, onChoose }: PersonPickerProps) {
  const { t } = useI18n();
  const urgent = alerts?.find((alert) => alert.patient_id === person.patient_id && isUrgentAlert(alert));
  const several = people.length > 1;
  return (
    <div className="flex items-center justify-between gap-2">
      <h1 className={several ? "sr-only" : "truncate text-lg font-bold"}>{shownName(person, t)}</h1>
      {several && (
        <div className="relative min-w-0">
          <select
            aria-label={t("fam_switch")}
            value={person.patient_id}
            onChange={(event) => onChoose(event.target.value)}
            className="min-h-10 w-full appearance-none truncate rounded-sm bg-surface pe-7 text-lg font-bold max-sm:large-text:text-base"
          >
            {people.map((other) => (
              <option key={other.patient_id} value={other.patient_id}>
                {shownName(other, t)}
              </option>
            ))}
          </select>
          <ChevronDown
            size={20}
            aria-hidden
            className="pointer-events-none absolute inset-y-0 end-0 my-auto text-brand"
          />
        </div>
      )}
      {urgent && (
        <span
          role="img"
          aria-label={alertTitle(urgent, t)}
          className="flex size-9 shrink-0 items-center justify-center rounded-full bg-danger text-white"
        >
          <Siren size={18} aria-hidden />
        </span>
      )}
    </div>
  );
}
