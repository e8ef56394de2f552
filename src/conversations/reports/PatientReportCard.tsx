import { BadgeCheck, Clock } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { TranslatedText } from "@/i18n/TranslatedText";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Notice } from "@/ui/Notice";
import type { CallTranscription } from "../callTranscriptions";
import { CardSection, RecordingCard } from "./RecordingCard";
import { RecordingPlayer } from "./RecordingPlayer";
import { ReportDownloads } from "./ReportDownloads";
import { ReportSectionsView } from "./ReportSectionsView";
import { ServiceBadge } from "./ServiceBadge";
import { TranscriptView } from "./TranscriptView";
import { useReportDateTime } from "./useReportDateTime";

interface PatientReportCardProps extends BackendAccess {
  record: CallTranscription;
  title: string;
}

const Sections = ({ children }: { children: string }) => <ReportSectionsView text={children} />;

/** Until the doctor has approved the report, only the recording is the patient's. */
export function PatientReportCard({ record, title, ...access }: PatientReportCardProps) {
  const { t } = useI18n();
  const dateTime = useReportDateTime();
  const { summary_approved: approved, summary_text: report } = record;
  return (
    <RecordingCard
      title={title}
      subtitle={[dateTime(record.recorded_at), record.doctor_name].filter(Boolean).join(" · ")}
      badges={
        <>
          <ServiceBadge service={record.service} />
          <Badge tone={approved ? "success" : "warning"} icon={approved ? BadgeCheck : Clock}>
            {t(approved ? "creport_status_approved" : "preport_pending_badge")}
          </Badge>
        </>
      }
    >
      <CardSection title={t("preport_audio")}>
        <RecordingPlayer {...access} id={record.id} hasRecording={record.has_recording} />
        {approved ? (
          <ReportDownloads {...access} record={record} />
        ) : (
          <p className="text-sm text-muted">{t("preport_pdfs_pending")}</p>
        )}
      </CardSection>
      {approved && (
        <>
          <CardSection title={t("preport_approved_report")}>
            <div>
              {report ? <TranslatedText text={report} as={Sections} /> : <ReportSectionsView text="" />}
            </div>
          </CardSection>
          <CardSection title={t("creport_transcript")}>
            <TranscriptView record={record} />
          </CardSection>
          <Notice>{t("preport_disclaimer")}</Notice>
        </>
      )}
    </RecordingCard>
  );
}
