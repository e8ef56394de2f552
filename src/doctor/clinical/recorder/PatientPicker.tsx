/*
 * Lets the doctor search the patient list and pick one from it. The caller loads the list and
 * reacts to a pick or a cancel; the picker never closes itself. Only the typed query is kept here,
 * and what stands below the field follows from it and from the state of the load.
 */
import { useState } from "react";
import { isRefusal } from "@/core/request";
import type { DoctorPatient } from "@/doctor/workspace/api";
import { useI18n } from "@/i18n/useI18n";
import { type Load, shownOf } from "@/session/useLoad";
import { Avatar, initialOf } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { SearchField } from "@/ui/fields/SearchField";
import { LoadingState } from "@/ui/LoadingState";
import { NotLoaded } from "@/ui/NotLoaded";
import { matchingPatients } from "./patients";

interface PatientPickerProps {
  patients: Load<DoctorPatient[]>;
  onPick: (patient: DoctorPatient) => void;
  onClose: () => void;
}

export function PatientPicker({ patients, onPick, onClose }: PatientPickerProps) {
  const { t } = useI18n();
  // PatientChoice mounts the picker anew each time it opens, so each search starts empty.
  const [query, setQuery] = useState("");

  function matches() {
    if (patients.status === "loading") return <LoadingState rows={2} />;
    // A doctor who awaits verification is refused the list, and has no patients.
    if (patients.status === "failed" && !isRefusal(patients.error, 403)) {
      // Only failures other than a 403 offer a retry.
      return <NotLoaded onRetry={patients.reload} />;
    }
    // Without a list to show, the fallback to [] leads to the text for no patients instead of an
    // error.
    const found = matchingPatients(shownOf(patients) ?? [], query);
    // The same text serves an empty list and a query that matches nobody.
    if (found.length === 0) return <p className="p-3 text-sm text-muted">{t("no_patients")}</p>;
    return (
      <ul>
        {found.map((patient) => (
          <li key={patient.user_id}>
            <button
              type="button"
              onClick={() => onPick(patient)}
              className="flex min-h-11 w-full items-center gap-3 rounded-sm px-2 py-1 text-start text-sm font-medium hover:bg-sunken"
            >
              <Avatar fallback={initialOf(patient.full_name) || "P"} className="size-8" />
              {patient.full_name || t("tx_patient")}
            </button>
          </li>
        ))}
      </ul>
    );
  }

  // The field and the cancel button stand outside matches(), so they stay usable while the list
  // loads or after it failed.
  return (
    <div
      // On a laptop it opens below the fold.
      ref={bringIntoView}
      className="flex flex-col gap-2 rounded-lg border border-line p-2 shadow-md"
    >
      <SearchField autoFocus label={t("search_patient")} value={query} onChange={setQuery} />
      {matches()}
      <Button size="sm" variant="ghost" onClick={onClose}>
        {t("cancel")}
      </Button>
    </div>
  );
}
