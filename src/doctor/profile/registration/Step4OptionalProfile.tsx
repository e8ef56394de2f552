import { Camera, Eye, FileText, Images, type LucideIcon, Video } from "lucide-react";
import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FileButton } from "@/ui/fields/FileButton";
import { IconTile } from "@/ui/IconTile";
import { Notice } from "@/ui/Notice";
import { ProfileInfoColumn } from "./ProfileInfoColumn";
import { StepButtons } from "./StepButtons";
import { StepForm } from "./StepForm";
import type { StepProps } from "./signupForm";

interface Step4OptionalProfileProps extends StepProps {
  onPrev: () => void;
  goToStep: (step: number) => void;
  onSubmitRegistration: () => void;
  isSubmitting: boolean;
}

const shortName = (file: File | null) => file && `${file.name.slice(0, 12)}...`;

/** Pictures and a video for the public profile. Both ways on send the registration with what was chosen. */
export function Step4OptionalProfile(props: Step4OptionalProfileProps) {
  const { formData, updateFormData, onPrev, goToStep, onSubmitRegistration, isSubmitting } = props;
  const { t } = useI18n();
  const { profilePhoto, clinicImages, presentationVideo } = formData;

  const offer = (icon: LucideIcon, title: TextKey, text: TextKey, control: ReactNode) => (
    <Card className="flex flex-col gap-3 p-4 sm:flex-row sm:items-center sm:gap-4 sm:p-5">
      <div className="flex min-w-0 flex-1 gap-3">
        <IconTile icon={icon} />
        <div className="min-w-0">
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
            <h2 className="font-bold">{t(title)}</h2>
            <Badge>{t("step4professional_opcional")}</Badge>
          </div>
          <p className="mt-1 text-xs text-muted">{t(text)}</p>
        </div>
      </div>
      <fieldset disabled={isSubmitting} className="grid sm:min-w-48">
        {control}
      </fieldset>
    </Card>
  );

  return (
    <StepForm
      badge={<Badge tone="teal">{t("optional_badge")}</Badge>}
      title={t("complete_prof_profile")}
      text={t("complete_prof_desc")}
      info={<ProfileInfoColumn />}
      onSubmit={onSubmitRegistration}
    >
      <Notice>{t("optional_note")}</Notice>
      {offer(
        Camera,
        "prof_photo_label",
        "step4professional_anade_una_foto_profesional_para",
        <FileButton accept="image/*" onPick={(file) => updateFormData({ profilePhoto: file })}>
          {shortName(profilePhoto) ?? t("profile_avatar_upload")}
        </FileButton>,
      )}
      {offer(
        Images,
        "step4professional_imagenes_de_tu_clinica_o",
        "step4professional_comparte_imagenes_de_tu_consulta",
        <FileButton
          accept="image/*"
          multiple
          onPick={(...files) => updateFormData({ clinicImages: [...clinicImages, ...files] })}
        >
          {t("step4professional_anadir_imagenes")}
          {clinicImages.length > 0 && <Badge tone="brand">{clinicImages.length}</Badge>}
        </FileButton>,
      )}
      {offer(
        Video,
        "step4professional_video_de_presentacion",
        "step4professional_sube_un_breve_video_presentandote",
        <FileButton accept="video/*" onPick={(file) => updateFormData({ presentationVideo: file })}>
          {shortName(presentationVideo) ?? t("step4professional_subir_video")}
        </FileButton>,
      )}
      {offer(
        FileText,
        "step4professional_informacion_adicional",
        "step4professional_anade_informacion_sobre_tu_experienc",
        <Button variant="secondary" onClick={() => goToStep(2)}>
          {t("step4professional_completar")}
        </Button>,
      )}
      {offer(
        Eye,
        "step4professional_vista_previa_de_tu_perfil",
        "step4professional_asi_es_como_veran_los",
        <Button variant="secondary" onClick={() => goToStep(3)}>
          {t("step4professional_ver_vista_previa")}
        </Button>,
      )}
      <StepButtons onPrev={onPrev} disabled={isSubmitting}>
        <Button variant="soft" disabled={isSubmitting} onClick={onSubmitRegistration}>
          {t("skip_and_continue")}
        </Button>
        <Button type="submit" loading={isSubmitting}>
          {t("save_and_continue")}
        </Button>
      </StepButtons>
    </StepForm>
  );
}
