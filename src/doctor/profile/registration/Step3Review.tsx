import { CircleCheck, Pencil } from "lucide-react";
import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { DoctorLocationMap } from "@/listing/location/DoctorLocationMap";
import { Button } from "@/ui/Button";
import { type Fact, Facts } from "@/ui/Facts";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { TitledCard } from "@/ui/TitledCard";
import { careLanguagesText, chosenLanguages } from "../fields/careLanguages";
import { InfoColumn } from "./InfoColumn";
import { StepButtons } from "./StepButtons";
import { StepForm } from "./StepForm";
import type { DoctorSignupForm } from "./signupForm";

interface Step3ReviewProps {
  formData: DoctorSignupForm;
  onNext: () => void;
  onPrev: () => void;
  goToStep: (step: number) => void;
}

/** What the first two steps have collected, with the way back to each. */
export function Step3Review({ formData: form, onNext, onPrev, goToStep }: Step3ReviewProps) {
  const { t } = useI18n();
  const { firstName, lastName, address, city, googleMapsUrl } = form;
  const fact = (label: TextKey, value: ReactNode, wide?: boolean): Fact => ({ label: t(label), value, wide });

  const card = (title: TextKey, step: number, facts: Fact[], below?: ReactNode) => (
    <TitledCard
      title={t(title)}
      end={
        <Button variant="soft" size="sm" icon={Pencil} onClick={() => goToStep(step)}>
          {t("edit_btn")}
        </Button>
      }
    >
      <Facts facts={facts} missing={t("not_specified")} className={fieldGrid} />
      {below}
    </TitledCard>
  );

  return (
    <StepForm
      title={
        <>
          <CircleCheck size={26} aria-hidden className="me-2 -mt-1 inline text-success" />
          {t("review_info_title")}
        </>
      }
      text={t("review_info_desc")}
      info={<InfoColumn />}
      onSubmit={onNext}
    >
      {card("step_personal_data", 1, [
        fact("step3professional_nombre_completo", (firstName || lastName) && `Dr. ${firstName} ${lastName}`),
        fact("step1personal_fecha_de_nacimiento", form.birthDate),
        fact("step1personal_pais_de_residencia", form.country),
        fact("step1personal_correo_electronico", form.email),
        fact("profile_phone", form.phone),
        fact("step1personal_idioma_preferido", form.language || t("step1personal_espanol")),
      ])}
      {card(
        "step_professional_info",
        2,
        [
          fact("step3professional_especialidad_principal", form.specialty),
          fact("step2professional_pais_del_colegio", form.collegeCountry),
          fact("profile_years_experience", form.experienceYears),
          fact("step2professional_subespecialidad", form.subspecialty),
          fact("care_languages_label", careLanguagesText(chosenLanguages(form.languages), t)),
          fact("insurance_company_label", form.insuranceCompany),
          fact(
            "dcf_google_link",
            googleMapsUrl && <bdi className="block truncate">{googleMapsUrl}</bdi>,
            true,
          ),
          fact("step3professional_descripcion_profesional", form.bio, true),
          fact(
            "step3professional_direccion_de_consulta",
            address && (city ? `${address}, ${city}` : address),
            true,
          ),
        ],
        <DoctorLocationMap
          readOnly
          height={200}
          latitude={form.latitude}
          longitude={form.longitude}
          address={address}
          city={city}
          country={form.country}
        />,
      )}
      {card("step3professional_documentos_enviados", 1, [
        fact("step1personal_documento_de_identidad", form.identityDoc?.name),
        fact("step1personal_certificado_de_colegiacion", form.colegiationCert?.name),
      ])}
      <StepButtons onPrev={onPrev}>
        <Button type="submit">{t("confirm_and_continue")}</Button>
      </StepButtons>
    </StepForm>
  );
}
