/*
 * Shows the patient of a visit, or a button to choose one, and opens the picker below either of
 * them. The patient belongs to the visit and is changed through its setter; only whether the
 * picker is open is kept here. Picking, clearing and cancelling all end in the same function,
 * which closes the picker and moves the focus.
 */
import { Repeat2, UserRoundPlus, X } from "lucide-react";
import { useRef, useState } from "react";
import { ageOf } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import { Avatar, initialOf } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { PatientPicker } from "./PatientPicker";
import type { Visit } from "./useVisit";

interface PatientChoiceProps extends Pick<Visit, "patients" | "patient" | "setPatient"> {
  /**
   * When false, only clearing is blocked; another patient can still be picked.
   */
  removable: boolean;
}

/** Whose visit it is. */
export function PatientChoice({ patients, patient, setPatient, removable }: PatientChoiceProps) {
  const { t } = useI18n();
  const [picking, setPicking] = useState(false);
  // A fieldset takes no focus by itself, which is why it carries a tabIndex of -1: reachable from
  // code, but not with the Tab key.
  const place = useRef<HTMLFieldSetElement>(null);
  const age = ageOf({ date_of_birth: patient?.date_of_birth });
  // Compares with undefined because an age of 0 is valid. A missing age or gender is filtered out
  // below, so no stray separator remains.
  const facts = [age !== undefined && t("doctordashboard_age_years", { n: age }), patient?.gender];

  /** The button that was pressed goes away; the keyboard goes on from here. */
  function choose(chosen: typeof patient) {
    // Cancelling passes the present patient again, which changes nothing, and clearing passes
    // undefined.
    setPatient(chosen);
    setPicking(false);
    place.current?.focus();
  }

  return (
    <fieldset ref={place} tabIndex={-1} className="flex min-w-0 flex-col gap-2 outline-none">
      <legend className="mb-1.5 text-sm font-semibold">{t("tx_patient")}</legend>
      {patient ? (
        <div className="flex flex-wrap items-center justify-end gap-x-3 rounded-md border border-line py-2 ps-3 pe-1">
          <Avatar fallback={initialOf(patient.full_name) || "P"} className="size-10" />
          <div className="min-w-0 flex-1 basis-28">
            <p className="text-sm font-semibold wrap-break-word">{patient.full_name}</p>
            <p className="text-xs text-muted">{facts.filter(Boolean).join(" · ")}</p>
          </div>
          <div className="flex">
            <IconButton icon={Repeat2} label={t("tx_pick_patient")} onClick={() => setPicking(true)} />
            <IconButton
              icon={X}
              label={t("tx_clear_patient")}
              disabled={!removable}
              onClick={() => choose(undefined)}
            />
          </div>
        </div>
      ) : (
        <Button variant="soft" icon={UserRoundPlus} onClick={() => setPicking(true)}>
          {t("tx_pick_patient")}
        </Button>
      )}
      {picking && <PatientPicker patients={patients} onPick={choose} onClose={() => choose(patient)} />}
    </fieldset>
  );
}
