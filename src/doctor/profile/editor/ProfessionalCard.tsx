import { MapPin, Save, Stethoscope } from "lucide-react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Facts } from "@/ui/Facts";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { NumberField } from "@/ui/fields/NumberField";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import { CareLanguagesPicker } from "../fields/CareLanguagesPicker";
import { MapsLinkField } from "../practiceListing/MapsLinkField";
import type { ProfileEditor } from "./useProfileEditor";

interface ProfessionalCardProps {
  editor: ProfileEditor;
  onOpenGoogleProfile?: () => void;
}

export function ProfessionalCard({ editor, onOpenGoogleProfile }: ProfessionalCardProps) {
  const { t, language } = useI18n();
  const { form, saving, bound } = editor;
  const { years_experience } = form;

  return (
    <TitledCard icon={Stethoscope} title={t("step_professional_info")}>
      {editor.editing ? (
        <div ref={editor.professionalFields} className={`${fieldGrid} items-end`}>
          <TextField label={t("main_specialty_label")} {...bound("specialty")} />
          <TextField label={t("medical_license_label")} {...bound("colegiated_number")} />
          <NumberField decimals={0} label={t("years_exp_label")} {...bound("years_experience")} />
          <TextField label={t("professional_college_label")} {...bound("professional_college")} />
          <TextField
            label={t("subspecialty_label")}
            placeholder={t("doctorprofile_ej_cardiologia_pediatrica")}
            {...bound("subspecialties")}
          />
          <TextField
            label={t("insurance_company_label")}
            placeholder={t("insurance_company_ph")}
            {...bound("insurance_company")}
          />
          <div className="col-span-full flex flex-col gap-2">
            <MapsLinkField label={t("dcf_google_link")} {...bound("google_maps_url")} />
            {onOpenGoogleProfile && (
              <Button
                variant="soft"
                size="sm"
                icon={MapPin}
                onClick={onOpenGoogleProfile}
                className="self-start"
              >
                {t("gpe_manage")}
              </Button>
            )}
          </div>
          <CareLanguagesPicker
            value={form.languages}
            onChange={(names) => editor.change({ languages: names.join(", ") })}
          />
          <Button
            icon={Save}
            loading={saving}
            onClick={editor.saveProfile}
            className="col-span-full sm:justify-self-end"
          >
            {t(saving ? "saving_changes" : "save_changes")}
          </Button>
        </div>
      ) : (
        <Facts
          facts={[
            { label: t("main_specialty_label"), value: translateSpecialty(form.specialty, language) },
            { label: t("medical_license_label"), value: form.colegiated_number },
            {
              label: t("years_exp_label"),
              value: years_experience && t("doctorprofile_anos", { years_experience }),
            },
            { label: t("professional_college_label"), value: form.professional_college },
          ]}
          missing={t("medicalhistory_sin_especificar")}
          className={fieldGrid}
        />
      )}
    </TitledCard>
  );
}
