import { ClipboardList, Lock } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Checkbox } from "@/ui/fields/Checkbox";
import { SelectField } from "@/ui/fields/SelectField";
import { TextArea } from "@/ui/fields/TextArea";
import { TitledCard } from "@/ui/TitledCard";
import { PatientChoice } from "./PatientChoice";
import type { Recording } from "./useRecording";
import type { Visit } from "./useVisit";

export function VisitPanel({ visit, recording }: { visit: Visit; recording: Recording }) {
  const { t } = useI18n();
  return (
    <TitledCard icon={ClipboardList} title={t("tx_info")}>
      <PatientChoice {...visit} removable={recording.state !== "sending"} />
      <SelectField
        label={t("tx_type")}
        value={visit.type}
        onChange={visit.setType}
        options={[
          { value: "presencial", label: t("docappt_kind_in_person") },
          { value: "video", label: t("docappt_kind_video") },
        ]}
      />
      <TextArea
        label={t("tx_reason")}
        note={t("tx_optional")}
        rows={2}
        value={visit.reason}
        onChange={visit.setReason}
      />
      {visit.patient && (
        <Checkbox
          label={t("inperson_consent")}
          checked={visit.consent}
          disabled={recording.isConsentFixed}
          onChange={visit.setConsent}
          className="rounded-md bg-brand-soft px-3"
        />
      )}
      <p className="flex gap-2 text-xs text-muted">
        <Lock size={14} aria-hidden className="mt-0.5 shrink-0" />
        {t("tx_privacy")}
      </p>
    </TitledCard>
  );
}
