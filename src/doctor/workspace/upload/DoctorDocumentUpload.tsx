import { Camera, FileText, FileUp } from "lucide-react";
import { type ReactNode, useRef, useState } from "react";
import { type BackendAccess, ownAccess } from "@/core/request";
import { type DocumentUploadResult, itemTexts, uploadDocuments } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { UnreadFiles } from "@/patient/assistant/UnreadFiles";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { FilePicker } from "@/ui/fields/FilePicker";
import { FormError } from "@/ui/fields/FormError";
import { LoadingState } from "@/ui/LoadingState";
import { Screen } from "@/ui/Screen";
import { TitledCard } from "@/ui/TitledCard";
import { Markdown } from "@/ui/text/Markdown";
import type { DoctorPatient } from "../api";
import { FileInRecord } from "./FileInRecord";

interface DoctorDocumentUploadProps extends BackendAccess {
  patients?: DoctorPatient[];
  onBack: () => void;
  onOpenPatient?: (patient: DoctorPatient) => void;
}

const ACCEPTED = ".pdf,.jpg,.jpeg,.png,.webp,.heic,image/*,application/pdf";

/** Has a study read and summed up; afterwards it can go into a patient's record. */
export function DoctorDocumentUpload({
  patients = [],
  onBack,
  onOpenPatient,
  ...given
}: DoctorDocumentUploadProps) {
  const { t, language } = useI18n();
  const access = ownAccess(given);
  const filePicker = useRef<HTMLInputElement>(null);
  const camera = useRef<HTMLInputElement>(null);
  const [read, setRead] = useState<DocumentUploadResult>();
  const {
    run,
    busy: uploading,
    error,
  } = useAction(access, uploadDocuments, {
    inline: true,
    failure: "dup_error",
    onDone: (answer) => setRead(answer),
  });

  function upload(files: File[]) {
    if (files.length === 0) return;
    setRead(undefined);
    void run(files, { language });
  }

  return (
    <Screen
      as="main"
      title={t("dup_title")}
      subtitle={t("dup_sub")}
      backLabel={t("detail_back")}
      onBack={onBack}
      maxWidth="3xl"
    >
      <div className="grid gap-3 sm:grid-cols-2">
        <Button size="lg" icon={FileUp} disabled={uploading} onClick={() => filePicker.current?.click()}>
          {t("dup_file")}
        </Button>
        <Button
          size="lg"
          variant="secondary"
          icon={Camera}
          disabled={uploading}
          onClick={() => camera.current?.click()}
        >
          {t("dup_camera")}
        </Button>
      </div>
      <FilePicker ref={filePicker} accept={ACCEPTED} onPick={upload} />
      <FilePicker ref={camera} accept="image/*" multiple={false} capture="environment" onPick={upload} />

      {uploading && <LoadingState label={t("dup_analyzing")} />}
      <FormError text={error} />
      {read && (
        <ReadStudy read={read}>
          {read.id !== undefined && (
            <FileInRecord access={access} read={read} patients={patients} onOpenPatient={onOpenPatient} />
          )}
        </ReadStudy>
      )}
    </Screen>
  );
}

interface ReadStudyProps {
  read: DocumentUploadResult;
  children: ReactNode;
}

function ReadStudy({ read, children }: ReadStudyProps) {
  const { t } = useI18n();
  const findings = itemTexts(read.hallazgos);
  const terms = itemTexts(read.diagnosticos);
  return (
    <TitledCard icon={FileText} title={read.filename ?? ""}>
      <UnreadFiles results={read.results} />
      {read.summary && <Markdown text={read.summary} />}
      {findings.length > 0 && (
        <div>
          <h3 className="font-bold">{t("dup_findings")}</h3>
          <ul className="mt-1.5 list-[disc] space-y-1 ps-6 marker:text-brand">
            {findings.map((finding, place) => (
              <li key={place}>
                <bdi>{finding}</bdi>
              </li>
            ))}
          </ul>
        </div>
      )}
      {terms.length > 0 && (
        <p>
          <strong>{t("dda_terms")}</strong> <bdi>{terms.join(" · ")}</bdi>
        </p>
      )}
      {children}
    </TitledCard>
  );
}
