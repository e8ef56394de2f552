import { UserRound } from "lucide-react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { Facts } from "@/ui/Facts";
import { Notice } from "@/ui/Notice";
import { ProgressBar } from "@/ui/Progress";
import { careLanguagesText, parseCareLanguages } from "../fields/careLanguages";
import { profileCompleteness } from "./profileForm";
import type { ProfileEditor } from "./useProfileEditor";
import { VerificationBadge } from "./VerificationBadge";

/** The profile at a glance, and how much of it is filled in. It follows the typing. */
export function ProfileSummary({ editor, avatarUrl }: { editor: ProfileEditor; avatarUrl?: string }) {
  const { t, language } = useI18n();
  const { form, record } = editor;
  const { years_experience } = form;
  const specialty = translateSpecialty(form.specialty, language);
  const percent = profileCompleteness(form, record, avatarUrl);
  const complete = percent === 100;

  return (
    <Card className="flex flex-col gap-5 p-4 sm:p-6">
      <div className="flex items-center gap-3">
        <Avatar sources={[avatarUrl]} fallback={<UserRound size={24} />} className="size-14" />
        <p className="min-w-0 text-xs wrap-anywhere text-muted">
          <strong className="block text-base text-ink">
            {`${form.first_name} ${form.last_name}`.trim() || t("doctorprofile_sin_nombre")}
          </strong>
          {specialty || t("doctorprofile_sin_especialidad")}
        </p>
      </div>
      <Facts
        className="flex flex-col gap-3"
        facts={[
          { label: t("main_specialty_label"), value: specialty || t("status_pending") },
          { label: t("medical_license_label"), value: form.colegiated_number },
          {
            label: t("years_exp_label"),
            value: years_experience ? t("doctorprofile_anos", { years_experience }) : t("status_pending"),
          },
          { label: t("professional_college_label"), value: form.professional_college },
          {
            label: t("subspecialty_label"),
            value: form.subspecialties || t("doctorprofile_sin_subespecialidades"),
          },
          { label: t("insurance_company_label"), value: form.insurance_company },
          {
            label: t("detail_languages"),
            value:
              careLanguagesText(parseCareLanguages(form.languages), t) ||
              t("doctorprofile_sin_idiomas_registrados"),
          },
          {
            label: t("doctorprofile_estado_de_verificacion"),
            value: <VerificationBadge status={record.verification_status} />,
          },
        ]}
      />
      <Notice
        tone={complete ? "success" : "warning"}
        title={`${t(complete ? "profile_complete" : "profile_incomplete")} · ${percent}%`}
      >
        <p className="text-xs">
          {t(
            complete
              ? "doctorprofile_excelente_todos_tus_datos_estan"
              : "doctorprofile_completa_tus_datos_personales_profes",
          )}
        </p>
        <ProgressBar percent={percent} tone={complete ? "success" : "warning"} className="mt-3" />
      </Notice>
    </Card>
  );
}
