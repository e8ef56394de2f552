import { type DocumentFactSet, findFactSource } from "@/health/facts";
import { dotted } from "@/health/freeText";
import type { Medication } from "@/health/medications";
import { SourceNote } from "./SourceNote";
import { Toggle } from "./Toggle";
import { useWording } from "./wording";

interface MedicinesProps {
  medications: Medication[];
  facts?: DocumentFactSet;
  open: boolean;
  onOpen: (open: boolean) => void;
}

export function Medicines({ medications, facts, open, onOpen }: MedicinesProps) {
  const { say } = useWording();
  const n = medications.length;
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
          {medications.map(({ id, medication_name, dosage, time_of_day }) => (
            <li key={id} className="flex flex-col items-start gap-1 rounded-lg border p-4">
              <bdi className="max-w-full text-lg font-semibold">{dotted(medication_name, dosage)}</bdi>
              {time_of_day && <bdi>{time_of_day}</bdi>}
              <SourceNote source={findFactSource(medication_name, facts, ["meds"])} />
            </li>
          ))}
        </ul>
      )}
    </>
  );
}
