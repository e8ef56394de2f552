import { Calculator, CalendarHeart, Gauge, type LucideIcon, NotebookPen, Printer } from "lucide-react";
import { ageOn, parseDocDate } from "@/core/dates";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { type Label, labelText, type TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { BackButton } from "@/ui/BackButton";
import { Button } from "@/ui/Button";
import type { DoctorPatient } from "../api";
import { type RecordProfile, shortId } from "./patientRecord";

export type RecordToolId = "calculators" | "prevention" | "evidence" | "scribe";

const TOOLS: { id: RecordToolId; label: Label; hint: TextKey; icon: LucideIcon }[] = [
  {
    id: "calculators",
    label: "doctordashboard_calculadoras_mdcalc",
    hint: "doctordashboard_calculadoras_clinicas_mdcalc_brumtek_s",
    icon: Calculator,
  },
  {
    id: "prevention",
    label: "doctordashboard_lumora",
    hint: "doctordashboard_vigilancia_oncologica_digestiva_lumora_",
    icon: CalendarHeart,
  },
  {
    id: "evidence",
    label: "brand_telau_evidence",
    hint: "doctordashboard_telau_evidencia_medidor_de_evidencia_cie",
    icon: Gauge,
  },
  {
    id: "scribe",
    // A name of its own, the same in every language.
    label: { literal: "TELAU Scribe" },
    hint: "doctordashboard_telau_scribe_copiloto_scribe_soap_y",
    icon: NotebookPen,
  },
];

interface PatientRecordHeaderProps {
  patient: DoctorPatient;
  profile: RecordProfile;
  name: string;
  onBack: () => void;
  onOpenTool: (tool: RecordToolId) => void;
  onPrint: () => void;
}

/** Whose record it is, and what can be done with it. */
export function PatientRecordHeader({
  patient,
  profile,
  name,
  onBack,
  onOpenTool,
  onPrint,
}: PatientRecordHeaderProps) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  const { date_of_birth: birth = "", gender } = profile;
  const id = shortId(patient.user_id);
  const age = ageOn(new Date(), parseDocDate(birth));
  const facts = [
    id && `ID: ${id}`,
    age !== undefined && t("doctordashboard_age_years", { n: age }),
    gender ? translate(gender) : t("not_specified"),
    birth || t("no_birth_date"),
  ];

  return (
    <header>
      <div className="mb-1 hidden lg:flex">
        <BackButton label={t("detail_back")} onClick={onBack} />
      </div>
      <h1 className="text-2xl font-bold tracking-tight text-balance">{name}</h1>
      {/* The rule before the first fact of each line is cut off. */}
      <div className="mt-1 overflow-hidden">
        <p className="-ms-[calc(0.625rem+1px)] flex flex-wrap gap-y-1 text-sm text-muted">
          {facts.filter(Boolean).map((fact, place) => (
            <span key={place} className="border-s border-line-strong px-2.5 leading-tight">
              <bdi>{fact}</bdi>
            </span>
          ))}
        </p>
      </div>
      <div className="mt-4 grid grid-cols-2 gap-2 sm:flex sm:flex-wrap">
        {TOOLS.map(({ id: tool, label, hint, icon }) => (
          <Button
            key={tool}
            variant="soft"
            size="sm"
            icon={icon}
            title={t(hint)}
            onClick={() => onOpenTool(tool)}
          >
            {labelText(t, label)}
          </Button>
        ))}
        <Button variant="secondary" size="sm" icon={Printer} onClick={onPrint}>
          {t("print_pdf")}
        </Button>
      </div>
    </header>
  );
}
