import { CalendarPlus } from "lucide-react";
import { type FormEvent, useState } from "react";
import { localToday } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { DateField } from "@/ui/fields/DateField";
import { FormError } from "@/ui/fields/FormError";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import type { ManualDraft } from "./api";
import type { Agenda } from "./useAgenda";

interface NewAppointmentPageProps {
  agenda: Pick<Agenda, "save" | "saving" | "saveError">;
  open: boolean;
  onClose: () => void;
}

const emptyDraft = (): ManualDraft => ({
  name: "",
  date: localToday(),
  time: "10:00",
  modality: "presencial",
  reason: "",
});

/** Writes down who asked by telephone or at the desk. What is typed outlasts a look at the agenda. */
export function NewAppointmentPage({ agenda, open, onClose }: NewAppointmentPageProps) {
  const { t } = useI18n();
  const [typed, setDraft] = useState<ManualDraft>();
  const draft = typed ?? emptyDraft();
  const edit = (change: Partial<ManualDraft>) => setDraft({ ...draft, ...change });

  async function save(event: FormEvent) {
    event.preventDefault();
    if (!draft.name.trim() || !draft.reason.trim() || !(await agenda.save(draft))) return;
    setDraft(undefined);
    onClose();
  }

  return (
    <FullScreenPage
      as="form"
      open={open}
      title={t("docappt_new_title")}
      subtitle={t("docappt_new_hint")}
      maxWidth="md"
      onSubmit={save}
      onClose={() => agenda.saving || onClose()}
    >
      <Card className="flex flex-col gap-4 p-5">
        <TextField
          required
          autoComplete="off"
          label={t("docappt_patient_name")}
          value={draft.name}
          onChange={(name) => edit({ name })}
        />
        <div className="flex flex-wrap gap-4 *:flex-1 *:basis-36">
          <DateField
            required
            label={t("docappt_date")}
            value={draft.date}
            onChange={(date) => edit({ date })}
          />
          <TextField
            required
            type="time"
            label={t("docappt_time")}
            value={draft.time}
            onChange={(time) => edit({ time })}
          />
        </div>
        <SelectField<ManualDraft["modality"]>
          label={t("docappt_modality")}
          value={draft.modality}
          onChange={(modality) => edit({ modality })}
          options={[
            { value: "presencial", label: t("docappt_in_person") },
            { value: "teleconsulta", label: t("docappt_video") },
          ]}
        />
        <TextField
          required
          label={t("docappt_reason_label")}
          value={draft.reason}
          onChange={(reason) => edit({ reason })}
        />
        <FormError text={agenda.saveError} />
        <Button type="submit" icon={CalendarPlus} loading={agenda.saving}>
          {t("docappt_save")}
        </Button>
      </Card>
    </FullScreenPage>
  );
}
