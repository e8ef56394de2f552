/*
 * Sums up the medicines of the plan in a count and a line of names, and on request lists each with
 * its dose, its schedule and its source. Whether the list is open is the caller's state, so it can
 * also be opened from outside.
 */
import { expandDoseText } from "@/health/doseText";
import { type DocumentFactSet, findFactSource } from "@/health/facts";
import { dotted } from "@/health/freeText";
import { type Medication, scheduleText } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";
import { SourceNote } from "./SourceNote";
import { Toggle } from "./Toggle";
import { useWording } from "./wording";

interface MedicinesProps {
  medications: Medication[];
  /** How many more are taken that stand elsewhere. */
  others: number;
  /**
   * Searched by the name of the medicine alone, so the dose plays no part in which document is
   * cited.
   */
  facts?: DocumentFactSet;
  open: boolean;
  onOpen: (open: boolean) => void;
}

export function Medicines({ medications, others, facts, open, onOpen }: MedicinesProps) {
  const { t } = useI18n();
  const { say } = useWording();
  // The others count in the headline only: with 2 in the plan and 1 elsewhere it says 3, while the
  // names and the list hold just the 2. The singular wording is for a total of exactly 1; 0 takes
  // the plural.
  const n = medications.length + others;
  return (
    <>
      <div>
        <p className="text-lg font-semibold">{say(n === 1 ? "sh_meds_count_one" : "sh_meds_count", { n })}</p>
        <bdi className="text-muted">
          {medications
            .map(({ medication_name }) => medication_name)
            .filter(Boolean)
            .join(", ")}
        </bdi>
      </div>
      <Toggle open={open} label={say("sh_see_detail")} onChange={onOpen} />
      {open && (
        <ul className="space-y-3">
          {medications.map((medication) => (
            <li key={medication.id} className="flex flex-col items-start gap-1 rounded-lg border p-4">
              <bdi className="max-w-full text-lg font-semibold">
                {dotted(medication.medication_name, medication.dosage)}
              </bdi>
              <bdi className="empty:hidden">{expandDoseText(scheduleText(medication, t), t)}</bdi>
              <SourceNote source={findFactSource(medication.medication_name, facts, ["meds"])} />
            </li>
          ))}
        </ul>
      )}
    </>
  );
}
