import { GraduationCap, Plus } from "lucide-react";
import type { FormEvent } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FormButtons } from "@/ui/fields/FormButtons";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { NumberField } from "@/ui/fields/NumberField";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import { DeleteButton } from "../fields/DeleteButton";
import type { StudyForm } from "./api";
import type { ProfileEditor } from "./useProfileEditor";

const YEAR = { decimals: 0, min: 1900 };

/** The doctor's studies. Each is stored or deleted at once, whether the profile is being edited or not. */
export function EducationCard({ editor }: { editor: ProfileEditor }) {
  const { t } = useI18n();
  const { record, writable, study, remove } = editor;
  const { educations = [] } = record;
  const bound = (name: keyof StudyForm) => ({
    value: study.form[name],
    onChange: (text: string) => study.setForm({ ...study.form, [name]: text }),
  });

  function add(event: FormEvent) {
    event.preventDefault();
    void study.add(study.form);
  }

  return (
    <TitledCard
      icon={GraduationCap}
      title={t("academic_history")}
      subtitle={t("doctorprofile_agrega_tus_titulos_academicos_y")}
      end={
        <Button
          variant="soft"
          size="sm"
          icon={Plus}
          aria-expanded={study.open}
          onClick={() => study.setOpen(!study.open)}
        >
          {t("add_study")}
        </Button>
      }
    >
      {study.open && (
        <form onSubmit={add} className={`${fieldGrid} rounded-lg border border-line bg-canvas p-4`}>
          <TextField label={`${t("institution")} *`} required {...bound("institution")} />
          <TextField label={`${t("degree_title")} *`} required {...bound("degree")} />
          <TextField label={t("field_of_study")} className="col-span-full" {...bound("field_of_study")} />
          <NumberField {...YEAR} label={t("start_year")} {...bound("start_year")} />
          <NumberField {...YEAR} label={t("end_year")} {...bound("end_year")} />
          <FormButtons onCancel={() => study.setOpen(false)}>
            <Button type="submit" loading={editor.saving} disabled={!writable}>
              {t("save_changes")}
            </Button>
          </FormButtons>
        </form>
      )}
      {educations.length === 0 ? (
        <p className="text-sm text-muted">{t("doctorprofile_no_has_registrado_estudios_academico")}</p>
      ) : (
        <ul className="-my-3 divide-y divide-line">
          {educations.map(({ id, degree, institution, start_year, end_year }) => (
            <li key={id} className="flex items-center gap-2 py-3">
              <p className="min-w-0 flex-1 text-xs wrap-anywhere text-muted">
                <strong className="block text-sm font-semibold text-ink">
                  <bdi>{degree}</bdi>
                </strong>
                <bdi>{institution}</bdi>
                {start_year ? ` • ${start_year} - ${end_year || t("doctorprofile_presente")}` : ""}
              </p>
              <DeleteButton
                label={t("sched_delete")}
                question={t("confirm_delete_study")}
                disabled={!writable}
                loading={remove.pending.some(([entry]) => entry.list === "education" && entry.id === id)}
                onDelete={() => remove.run({ list: "education", id })}
              />
            </li>
          ))}
        </ul>
      )}
    </TitledCard>
  );
}
