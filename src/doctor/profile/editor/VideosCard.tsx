import { Save, Video } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { DoctorVideo } from "@/listing/DoctorVideo";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import type { ProfileEditor } from "./useProfileEditor";

const VIDEOS = [
  {
    field: "presentation_video_url",
    label: "doctorprofile_video_de_presentacion_personal_url",
    hint: "doctorprofile_presentate_a_tus_pacientes_explica",
    previewTitle: "doctorprofile_vista_previa_video_de_presentacion",
    heading: "doctorprofile_video_de_presentacion",
    title: "step4professional_video_de_presentacion",
    none: "doctorprofile_no_has_anadido_aun_un",
  },
  {
    field: "clinic_video_url",
    label: "doctorprofile_video_de_la_clinica_instalaciones",
    hint: "doctorprofile_recorrido_virtual_por_tus_consultori",
    previewTitle: "doctorprofile_vista_previa_video_de_la",
    heading: "doctorprofile_video_de_la_clinica",
    title: "doctordirectorymod_video_de_la_clinica",
    none: "doctorprofile_no_has_anadido_aun_un_2",
  },
] as const;

/** The links to the doctor's two videos, each with its player. */
export function VideosCard({ editor }: { editor: ProfileEditor }) {
  const { t } = useI18n();
  const { form, editing } = editor;

  return (
    <TitledCard
      icon={Video}
      title={t("doctorprofile_video_de_presentacion_y_de")}
      subtitle={t("doctorprofile_muestra_tu_trayectoria_y_las")}
      end={editing && <Badge tone="brand">YouTube / Vimeo / MP4</Badge>}
    >
      <div className={fieldGrid}>
        {VIDEOS.map(({ field, label, hint, previewTitle, heading, title, none }) => (
          <div key={field} className="flex flex-col gap-2">
            {editing ? (
              <TextField
                type="url"
                dir="ltr"
                label={t(label)}
                hint={t(hint)}
                placeholder="https://www.youtube.com/watch?v=... o Vimeo"
                {...editor.bound(field)}
              />
            ) : (
              <h3 className="text-sm font-semibold">{t(heading)}</h3>
            )}
            <DoctorVideo link={form[field]} title={t(editing ? previewTitle : title)} />
            {!editing && !form[field].trim() && (
              <p className="flex flex-1 items-center justify-center rounded-lg bg-sunken p-6 text-center text-xs text-muted">
                {t(none)}
              </p>
            )}
          </div>
        ))}
      </div>
      {editing && (
        <Button icon={Save} loading={editor.saving} onClick={editor.saveProfile} className="sm:self-end">
          {t("doctorprofile_guardar_videos")}
        </Button>
      )}
    </TitledCard>
  );
}
