import { Pill, Sparkles } from "lucide-react";
import { hoursText } from "@/health/medications";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { TitledCard } from "@/ui/TitledCard";
import type { RecordedMedication } from "./patientRecord";

interface MedicationSectionProps {
  medications: RecordedMedication[];
  /** The copilot is answering: it takes one question at a time. */
  copilotBusy: boolean;
  onAsk: (question: string) => void;
}

export function MedicationSection({ medications, copilotBusy, onAsk }: MedicationSectionProps) {
  const { t } = useI18n();
  return (
    <TitledCard
      icon={Pill}
      title={t("doctordashboard_tratamiento_farmacologico_activo")}
      end={
        <Badge tone="brand">
          {medications.length} {t("doctordashboard_pautados")}
        </Badge>
      }
    >
      {medications.length === 0 && (
        <p className="text-sm text-muted">{t("doctordashboard_el_paciente_no_tiene_recordatorios")}</p>
      )}
      <ul className="grid gap-3 empty:hidden @xl:grid-cols-2">
        {medications.map((medication) => (
          <MedicationCard key={medication.id} medication={medication}>
            <IconButton
              icon={Sparkles}
              label={t("dd38_ask_med_title")}
              disabled={copilotBusy}
              onClick={() => onAsk(t("dd38_ask_med", { name: medication.medication_name }))}
              className="-me-2 -mt-2 text-brand"
            />
          </MedicationCard>
        ))}
      </ul>
    </TitledCard>
  );
}

interface MedicationCardProps {
  medication: RecordedMedication;
  children: React.ReactNode;
}

function MedicationCard({ medication, children }: MedicationCardProps) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  const { medication_name, dosage, frequency, is_active } = medication;
  const details = [
    ["doctordashboard_dosis", dosage || t("doctordashboard_no_especificada")],
    [
      "doctordashboard_frecuencia",
      frequency ? translate(frequency) : t("doctordashboard_segun_prescripcion"),
    ],
    ["doctordashboard_horarios", hoursText(medication, t)],
  ] as const;
  return (
    <li className={classes("flex gap-2 rounded-lg border border-line p-4", !is_active && "bg-sunken/60")}>
      <div className="min-w-0 flex-1">
        <p className="flex flex-wrap items-center gap-x-2.5 gap-y-1 text-sm font-bold">
          <bdi>{medication_name || t("doctordashboard_medicamento")}</bdi>
          <Badge tone={is_active ? "success" : "neutral"}>
            {t(is_active ? "emergencypassportm_activo" : "doctordashboard_pausado")}
          </Badge>
        </p>
        <dl className="mt-2 space-y-0.5 text-sm">
          {details.map(
            ([label, value]) =>
              value && (
                <div key={label}>
                  <dt className="inline text-muted">{t(label)}</dt>{" "}
                  <dd className="inline">
                    <bdi>{value}</bdi>
                  </dd>
                </div>
              ),
          )}
        </dl>
      </div>
      {children}
    </li>
  );
}
