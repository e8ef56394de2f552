import { FileAudio } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { Screen } from "@/ui/Screen";
import { listCallTranscriptions } from "./callTranscriptions";
import { PatientReportCard } from "./reports/PatientReportCard";

interface PatientReportsProps extends BackendAccess {
  onBack: () => void;
}

/** The consultations that doctors have recorded with this patient. */
export function PatientReports({ onBack, ...access }: PatientReportsProps) {
  const { t } = useI18n();
  const list = useLoad(access, listCallTranscriptions);
  return (
    <Screen
      as="main"
      title={t("preport_title")}
      subtitle={t("preport_hint")}
      onBack={onBack}
      backLabel={t("detail_back")}
    >
      {list.status === "loading" && <LoadingState />}
      {list.status === "failed" && <LoadFailed onRetry={list.reload} />}
      {list.status === "ready" && list.data.length === 0 && (
        <Card>
          <EmptyState icon={FileAudio} title={t("preport_empty")} text={t("preport_empty_hint")} />
        </Card>
      )}
      {list.status === "ready" &&
        list.data.map((record, place) => (
          <PatientReportCard
            key={record.id}
            {...access}
            record={record}
            title={t("preport_card", { n: list.data.length - place })}
          />
        ))}
    </Screen>
  );
}
