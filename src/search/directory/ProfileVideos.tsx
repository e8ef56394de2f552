import { useI18n } from "@/i18n/useI18n";
import { DoctorVideo } from "@/listing/DoctorVideo";
import { TitledCard } from "@/ui/TitledCard";
import type { DirectorySpecialist } from "./api";

export function ProfileVideos({ specialist }: { specialist: DirectorySpecialist }) {
  const { t } = useI18n();
  const {
    presentation_video_url: presentation,
    clinic_video_url: clinic,
    full_name: name = "",
    bio,
  } = specialist;
  return (
    <>
      <TitledCard className="text-sm" title={t("doctordirectorymod_video_de_presentacion_del_medico")}>
        {presentation ? (
          <DoctorVideo link={presentation} title={t("directory_video_title", { name })} />
        ) : (
          <p className="rounded-lg bg-sunken px-5 py-8 text-center text-muted">
            {t("doctordirectorymod_este_especialista_aun_no_ha")}
          </p>
        )}
      </TitledCard>
      {clinic && (
        <TitledCard className="text-sm" title={t("doctordirectorymod_video_de_la_clinica_e")}>
          <DoctorVideo link={clinic} title={t("doctordirectorymod_video_de_la_clinica")} />
        </TitledCard>
      )}
      <TitledCard className="text-sm" title={t("doctordirectorymod_acerca_del_especialista")}>
        <p dir="auto" className="whitespace-pre-line">
          {bio || "—"}
        </p>
      </TitledCard>
    </>
  );
}
