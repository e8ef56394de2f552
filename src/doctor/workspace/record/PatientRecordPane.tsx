import { ChevronLeft, FolderOpen, Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { EmptyState } from "@/ui/EmptyState";
import { LoadingState } from "@/ui/LoadingState";
import { NotLoaded } from "@/ui/NotLoaded";
import type { DoctorPatient } from "../api";
import type { OpenPatient, ShownRecord } from "../patients/useOpenPatient";
import { ClinicalSummary, OutOfRange } from "./ClinicalSummary";
import { HealthReadingsPanel } from "./HealthReadingsPanel";
import { MedicationSection } from "./MedicationSection";
import { PatientDocuments } from "./PatientDocuments";
import { PatientRecordHeader, type RecordToolId } from "./PatientRecordHeader";
import type { ClinicalDocument } from "./patientRecord";
import { ReferralBox } from "./ReferralBox";
import { printPatientRecord } from "./recordPrintout";

interface RecordActions {
  openPatient: OpenPatient;
  apiUrl: string;
  /** The document that a mention of it has led to. */
  pointedAt?: string;
  onShowDocument: (document: ClinicalDocument) => void;
  onClose: () => void;
  onOpenTool: (tool: RecordToolId) => void;
}

interface PatientRecordPaneProps extends RecordActions {
  patient?: DoctorPatient;
  onShowList: () => void;
  onShowCopilot: () => void;
}

/** The selected patient's record, with the ways to the other panes that a narrow window hides. */
export function PatientRecordPane({
  patient,
  onShowList,
  onShowCopilot,
  ...actions
}: PatientRecordPaneProps) {
  const { t } = useI18n();
  const { shown, copilot } = actions.openPatient;
  return (
    <>
      <div className="flex items-center justify-between gap-2 border-b border-line bg-surface px-2 py-1 lg:justify-end lg:px-4 xl:hidden">
        <Button variant="ghost" size="sm" onClick={onShowList} className="lg:hidden">
          <ChevronLeft size={18} aria-hidden className="-ms-1 rtl:-scale-x-100" />
          {t("patients_base")}
        </Button>
        {/* An answer may be on its way that was asked for from here. */}
        <Button
          variant="soft"
          size="sm"
          icon={Sparkles}
          onClick={onShowCopilot}
          className={copilot.waiting ? "animate-pulse" : undefined}
        >
          {t("doctordashboard_copiloto_ia")}
        </Button>
      </div>
      <div className="min-h-0 flex-1 overflow-y-auto overscroll-contain">
        {!patient && (
          <EmptyState
            icon={FolderOpen}
            title={t("select_patient")}
            text={t("select_patient_desc")}
            className="lg:pt-32"
          />
        )}
        {patient && !shown && <LoadingState label={t("loading_record")} className="pt-32" />}
        {patient && shown && <PatientRecordView patient={patient} {...shown} {...actions} />}
      </div>
    </>
  );
}

interface PatientRecordViewProps extends RecordActions, ShownRecord {
  patient: DoctorPatient;
}

function PatientRecordView({
  patient,
  record,
  failed,
  openPatient,
  apiUrl,
  pointedAt,
  onShowDocument,
  onClose,
  onOpenTool,
}: PatientRecordViewProps) {
  const i18n = useI18n();
  const { t } = i18n;
  const { copilot, reload } = openPatient;
  // An empty list would say that there is no treatment, no reading or no document.
  const says = (list?: readonly unknown[]) => !failed || (list?.length ?? 0) > 0;
  const name = record.profile.full_name || patient.full_name || t("default_patient_name");
  return (
    <article
      aria-label={name}
      className="@container mx-auto flex max-w-[64rem] flex-col gap-4 px-4 pt-4 pb-18 lg:px-6"
    >
      {failed && <NotLoaded message={t("error_loading_record")} onRetry={reload} />}
      <PatientRecordHeader
        patient={patient}
        profile={record.profile}
        name={name}
        onBack={onClose}
        onOpenTool={onOpenTool}
        onPrint={() => printPatientRecord({ record, failed }, name, i18n)}
      />
      <ClinicalSummary record={record} failed={failed} />
      <OutOfRange documents={record.documents} onShowDocument={onShowDocument} />
      {record.smart_referral?.matched && <ReferralBox referral={record.smart_referral} patientName={name} />}
      {says(record.medications) && (
        <MedicationSection
          medications={record.medications}
          copilotBusy={copilot.waiting}
          onAsk={copilot.ask}
        />
      )}
      {says(record.health_readings?.items) && <HealthReadingsPanel {...record.health_readings} />}
      {says(record.documents) && (
        <PatientDocuments
          record={record}
          apiUrl={apiUrl}
          pointedAt={pointedAt}
          isAdding={openPatient.isAddingStudies}
          onAdd={openPatient.addStudies}
          onReload={reload}
        />
      )}
    </article>
  );
}
