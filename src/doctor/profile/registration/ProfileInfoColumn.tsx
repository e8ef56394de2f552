import { Award, Camera, Images, Video } from "lucide-react";
import { SIGNUP_PORTRAIT } from "@/core/settings";
import { useI18n } from "@/i18n/useI18n";
import { SafeImage } from "@/ui/SafeImage";
import { type Feature, Features } from "./Features";

const REASONS: Feature[] = [
  [Camera, "step4professional_muestra_tu_foto_profesional", "step4professional_haz_que_los_pacientes_te"],
  [
    Images,
    "step4professional_comparte_imagenes_de_tu_consulta_2",
    "step4professional_muestrales_tu_espacio_y_tu",
  ],
  [Video, "step4professional_anade_un_video_de_presentacion", "step4professional_cuentales_quien_eres_y_que"],
  [Award, "step4professional_destaca_tu_experiencia", "step4professional_idiomas_especialidades_trayectoria"],
];

/** Stands beside the last step: why pictures are worth the trouble. */
export function ProfileInfoColumn() {
  const { t } = useI18n();
  return (
    <>
      <SafeImage
        sources={[SIGNUP_PORTRAIT]}
        alt={t("step4professional_doctor_profile_preview")}
        className="size-32 rounded-full object-cover"
      />
      <div>
        <h2 className="text-xl font-bold tracking-tight">
          {t("step4professional_tu_perfil_tu_mejor_carta")}
        </h2>
        <p className="mt-1 text-sm text-muted">{t("step4professional_conecta_con_mas_pacientes_y")}</p>
      </div>
      <Features features={REASONS} />
      <p className="rounded-lg bg-sunken p-4 text-xs text-muted">
        <strong className="text-ink">{t("step4professional_esta_informacion_es_opcional")}</strong>{" "}
        {t("step4professional_y_podras_completarla_cuando_quieras")}
      </p>
    </>
  );
}
