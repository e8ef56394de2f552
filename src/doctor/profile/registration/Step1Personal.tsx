import { Lock } from "lucide-react";
import { useRef, useState } from "react";
import { ConsentCheckboxes } from "@/account/ConsentCheckboxes";
import { PasswordStrength } from "@/account/PasswordStrength";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { PasswordField } from "@/ui/fields/PasswordField";
import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";
import { TitledCard } from "@/ui/TitledCard";
import { CameraCaptureModal } from "../camera/CameraCaptureModal";
import { DocumentCard } from "./DocumentCard";
import { InfoColumn } from "./InfoColumn";
import { PersonalFields } from "./PersonalFields";
import { SidePanel } from "./SidePanel";
import { StepForm } from "./StepForm";
import { binderOf, type StepProps } from "./signupForm";

const LegalModal = sheetOnDemand(async () => (await import("@/account/LegalModal")).LegalModal);

const DOCUMENTS = [
  {
    field: "identityDoc",
    title: "step1personal_documento_de_identidad",
    text: "step1personal_dni_pasaporte_o_documento_oficial",
    fileName: "documento_identidad",
  },
  {
    field: "colegiationCert",
    title: "step1personal_certificado_de_colegiacion",
    text: "step1personal_certificado_vigente_de_tu_colegio",
    fileName: "certificado_colegiacion",
  },
] as const;

/** Who the doctor is, the password, the two documents and the consents. */
export function Step1Personal({ onNext, ...step }: StepProps & { onNext: () => void }) {
  const { t } = useI18n();
  const { formData, updateFormData } = step;
  const bound = binderOf(step);
  const [cameraFor, setCameraFor] = useState<(typeof DOCUMENTS)[number]>();
  const [legalText, setLegalText] = useState<"terms" | "privacy">();
  const confirmation = useRef<HTMLInputElement>(null);
  const mismatch = formData.confirmPassword !== formData.password;

  function goOn() {
    if (!formData.termsAccepted || !formData.privacyAccepted) notify(t("consent_err_doctor"), "info");
    else if (mismatch) confirmation.current?.focus();
    else onNext();
  }

  const opening = (
    <div>
      <h2 className="text-xl font-bold tracking-tight">{t("join_telau_title")}</h2>
      <p className="mt-1 text-sm text-muted">{t("join_telau_subtitle")}</p>
    </div>
  );

  return (
    <>
      <StepForm
        title={t("create_prof_account")}
        text={t("step1personal_el_proceso_es_rapido_seguro")}
        info={<InfoColumn opening={opening} />}
        panel={<SidePanel />}
        onSubmit={goOn}
      >
        <TitledCard title={`1. ${t("step_personal_data")}`}>
          <PersonalFields {...step} />
        </TitledCard>

        <TitledCard
          title={t("step1personal_2_crea_tu_contrasena")}
          subtitle={t("step1personal_minimo_8_caracteres_incluye_mayuscul")}
        >
          <div className={fieldGrid}>
            <PasswordField
              label={t("step1personal_crea_una_contrasena_segura")}
              placeholder={t("step1personal_crea_una_contrasena_segura")}
              required
              autoComplete="new-password"
              {...bound("password")}
            />
            <PasswordField
              ref={confirmation}
              label={t("step1personal_confirma_tu_contrasena")}
              placeholder={t("step1personal_repite_tu_contrasena")}
              required
              autoComplete="new-password"
              error={formData.confirmPassword && mismatch && t("signup_err_match")}
              {...bound("confirmPassword")}
            />
          </div>
          <PasswordStrength password={formData.password} t={t} />
        </TitledCard>

        <TitledCard title={t("step1personal_3_verificacion_profesional")}>
          <div className={fieldGrid}>
            {DOCUMENTS.map((paper) => (
              <DocumentCard
                key={paper.field}
                title={t(paper.title)}
                text={t(paper.text)}
                file={formData[paper.field]}
                onFile={(file) => updateFormData({ [paper.field]: file })}
                onCamera={() => setCameraFor(paper)}
              />
            ))}
          </div>
          <p className="flex gap-2 text-xs text-muted">
            <Lock size={16} aria-hidden className="mt-px shrink-0" />
            {t("step1personal_tu_informacion_esta_protegida_y")}
          </p>
        </TitledCard>

        <div className="flex flex-col justify-between gap-4 sm:flex-row sm:items-end">
          <ConsentCheckboxes
            withHealth={false}
            withMarketing
            value={{
              terms: formData.termsAccepted,
              privacy: formData.privacyAccepted,
              marketing: formData.marketingAccepted,
              health: false,
            }}
            onChange={({ terms, privacy, marketing }) =>
              updateFormData({ termsAccepted: terms, privacyAccepted: privacy, marketingAccepted: marketing })
            }
            onOpenDoc={setLegalText}
          />
          <Button type="submit" className="shrink-0">
            {t("continue_btn")}
          </Button>
        </div>
      </StepForm>

      <CameraCaptureModal
        isOpen={cameraFor !== undefined}
        title={cameraFor && t(cameraFor.title)}
        fileName={cameraFor?.fileName}
        onCapture={({ file }) => updateFormData({ [cameraFor!.field]: file })}
        onClose={() => setCameraFor(undefined)}
      />
      {legalText && <LegalModal doc={legalText} onClose={() => setLegalText(undefined)} />}
    </>
  );
}
