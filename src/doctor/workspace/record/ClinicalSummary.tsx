import { Activity, ClipboardList } from "lucide-react";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { tabStopWhenScrolling } from "@/ui/display/tabStop";
import { Facts } from "@/ui/Facts";
import { Notice } from "@/ui/Notice";
import { TitledCard } from "@/ui/TitledCard";
import type { ShownRecord } from "../patients/useOpenPatient";
import { type ClinicalDocument, findingsOf, measuresOf } from "./patientRecord";

/** What a doctor has to know before anything else: measures, allergies, conditions, medication. */
export function ClinicalSummary({ record, failed }: ShownRecord) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  const { profile, medications } = record;
  // Nothing is known of a record that could not be loaded, least of all that there is nothing.
  const nothing = failed ? "--" : t("none_registered_female");
  // Without the patient's own list, what the platform reminds them of is what they take.
  const taken = medications
    .filter(({ is_active }) => is_active)
    .map(({ medication_name, dosage }) => [medication_name, dosage].filter(Boolean).join(" "))
    .filter(Boolean)
    .join(", ");

  return (
    <div className="grid gap-4 @xl:grid-cols-[2fr_3fr]">
      <TitledCard icon={Activity} title={t("vital_signs_biometry")}>
        <Facts
          className="grid grid-cols-2 gap-4 @xl:grid-cols-1"
          facts={[
            { label: t("doctordashboard_grupo_sanguineo"), value: profile.blood_type || "N/A" },
            { label: t("doctordashboard_altura_peso"), value: measuresOf(profile) },
          ]}
        />
      </TitledCard>
      <TitledCard icon={ClipboardList} title={t("doctordashboard_antecedentes_clinicos")}>
        <Facts
          className="space-y-4"
          facts={[
            {
              label: t("allergies"),
              value: profile.allergies ? translate(profile.allergies) : nothing,
              warns: Boolean(profile.allergies),
            },
            {
              label: t("chronic_conditions_label"),
              value: profile.chronic_conditions ? translate(profile.chronic_conditions) : nothing,
            },
            { label: t("medications"), value: profile.current_medications || taken || nothing },
          ]}
        />
      </TitledCard>
    </div>
  );
}

interface OutOfRangeProps {
  documents: ClinicalDocument[];
  onShowDocument: (document: ClinicalDocument) => void;
}

/** The values outside of their range, gathered from all documents: these stand far down in the record. */
export function OutOfRange({ documents, onShowDocument }: OutOfRangeProps) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  const concerned = documents.filter((document) => findingsOf(document).length > 0);
  if (concerned.length === 0) return null;
  return (
    <Notice tone="warning" title={t("dda_out_of_range")}>
      <ul ref={tabStopWhenScrolling} className="mt-1 max-h-48 space-y-1.5 overflow-y-auto">
        {concerned.map((document) => (
          <li key={document.id}>
            <bdi className="font-semibold">{findingsOf(document).map(translate).join(" · ")}</bdi>{" "}
            <button
              type="button"
              onClick={() => onShowDocument(document)}
              className="text-start text-xs wrap-anywhere text-brand underline underline-offset-2"
            >
              {document.original_filename}
            </button>
          </li>
        ))}
      </ul>
    </Notice>
  );
}
