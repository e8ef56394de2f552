import { FileText } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { EmptyState } from "@/ui/EmptyState";
import type { PatientContext } from "../scribe/api";

export interface NoteTemplatesPanelProps extends BackendAccess {
  /** The scribe's notes and dictation, which both of its tabs share. */
  consultationText: string;
  setConsultationText: (text: string) => void;
  isRecording: boolean;
  toggleRecording: () => void;
  patientContext: PatientContext;
}

export function NoteTemplatesPanel(_props: NoteTemplatesPanelProps) {
  const { t } = useI18n();
  return <EmptyState icon={FileText} title={t("coming_soon_title")} text={t("coming_soon_text")} />;
}
