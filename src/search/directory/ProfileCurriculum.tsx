import { GraduationCap } from "lucide-react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { IconLine } from "@/ui/IconLine";
import { TitledCard } from "@/ui/TitledCard";
import type { DirectorySpecialist } from "./api";

export function ProfileCurriculum({ specialist }: { specialist: DirectorySpecialist }) {
  const { t, language } = useI18n();
  const { educations = [], professional_college: college, experience_years: years } = specialist;
  const specialty = translateSpecialty(specialist.specialty ?? "", language, t);

  return (
    <>
      <TitledCard className="text-sm" title={t("doctordirectorymod_resumen_profesional")}>
        <p dir="auto" className="whitespace-pre-line">
          {specialist.bio || "—"}
        </p>
      </TitledCard>
      <TitledCard className="text-sm" title={t("doctordirectorymod_formacion_academica_y_titulos_medico")}>
        {educations.map(({ degree, institution, start_year, end_year }, place) => (
          <IconLine key={place} icon={GraduationCap}>
            <p className="font-semibold">{degree || institution}</p>
            {degree && <p className="text-muted">{institution}</p>}
            <p className="text-xs text-muted">{[start_year, end_year].filter(Boolean).join(" - ")}</p>
          </IconLine>
        ))}
        {educations.length === 0 && (
          <p>
            {college
              ? `${t("doctordirectorymod_titulo_oficial_en_verificado_por", { specialty })} ${college}.`
              : "—"}
          </p>
        )}
      </TitledCard>
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
        <TitledCard className="text-sm" title={t("detail_experience")}>
          {years === undefined ? "—" : `${years} ${t("doctordirectorymod_anos_de_ejercicio_clinico")}`}
        </TitledCard>
        <TitledCard className="text-sm" title={t("doctordirectorymod_idiomas_de_consulta")}>
          {specialist.languages || t("step1personal_espanol")}
        </TitledCard>
      </div>
    </>
  );
}
