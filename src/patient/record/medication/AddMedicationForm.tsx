import type { ClipboardEvent } from "react";
import { wantsNoMotion } from "@/core/device";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { pastedFiles } from "@/ui/fields/pastedFiles";
import { TextField } from "@/ui/fields/TextField";
import type { MedicationDraft, MomentTimes } from "./api";
import { DoseMomentPicker } from "./DoseMomentPicker";
import { PrescriptionButton } from "./PrescriptionButton";
import { SaveOrCancel } from "./SaveOrCancel";
import type { NewMedications } from "./useNewMedications";

interface AddMedicationFormProps {
  draft: MedicationDraft;
  adding: NewMedications;
  momentTimes?: MomentTimes;
}

/** The focus comes along, so that the form is heard, and a paste lands in it. */
function comeIntoView(form: HTMLElement | null) {
  form?.focus({ preventScroll: true });
  form?.scrollIntoView({ behavior: wantsNoMotion() ? "auto" : "smooth", block: "start" });
}

/** A new medicine, typed or read from a prescription. It reaches the plan only when it is saved here. */
export function AddMedicationForm({ draft, adding, momentTimes }: AddMedicationFormProps) {
  const { t } = useI18n();
  const { change } = adding;

  const recommended = (value: string, label: TextKey, example: TextKey) => ({
    value,
    label: t(label),
    placeholder: t(example),
    note: !value && (
      <span className="font-semibold text-warning">{t("patienttreatments_sugerido_rellenar")}</span>
    ),
  });

  function readPasted(event: ClipboardEvent) {
    const files = pastedFiles(event);
    if (files.length === 0) return;
    event.preventDefault();
    adding.extract(files);
  }

  return (
    <Card className="p-4 sm:p-6">
      <form
        ref={comeIntoView}
        tabIndex={-1}
        aria-label={t("new_medication")}
        className="flex scroll-mt-40 flex-col gap-4 outline-none"
        onPaste={readPasted}
        onSubmit={(event) => {
          event.preventDefault();
          adding.save();
        }}
      >
        <h2 className="flex flex-wrap items-center gap-2 text-lg font-bold">
          {t("new_medication")}
          {adding.waiting > 0 && (
            <Badge tone="brand">{`+${adding.waiting} ${t("patienttreatments_pendientes")}`}</Badge>
          )}
        </h2>
        <div className="flex flex-col gap-2 rounded-lg bg-brand-soft p-3 sm:p-4">
          <p className="text-sm font-bold">{t("have_prescription")}</p>
          <PrescriptionButton adding={adding}>
            <span className="max-sm:hidden">{t("patienttreatments_adjuntar_o_pegar_ctrl_v_receta")}</span>
            <span className="sm:hidden">{t("mob_upload_recipe")}</span>
          </PrescriptionButton>
          <p className="text-xs text-muted">{t("patienttreatments_soporta_varias_imagenes_o_pdfs")}</p>
        </div>
        <TextField
          required
          autoComplete="off"
          label={t("name")}
          placeholder={t("example_name")}
          value={draft.medication_name}
          onChange={(medication_name) => change({ medication_name })}
        />
        <div className="grid gap-4 sm:grid-cols-2">
          <TextField
            {...recommended(draft.dosage, "dosage", "example_dosage")}
            onChange={(dosage) => change({ dosage })}
          />
          <TextField
            {...recommended(draft.time_of_day, "schedule", "example_schedule")}
            onChange={(time_of_day) => change({ time_of_day, moments: [] })}
          />
        </div>
        <DoseMomentPicker
          value={draft.moments}
          times={momentTimes}
          onChange={(moments) => change({ moments, time_of_day: "" })}
        />
        <TextField
          {...recommended(draft.frequency, "frequency", "example_frequency")}
          onChange={(frequency) => change({ frequency })}
        />
        <SaveOrCancel saving={adding.saving} error={adding.error} onCancel={adding.close} />
      </form>
    </Card>
  );
}
