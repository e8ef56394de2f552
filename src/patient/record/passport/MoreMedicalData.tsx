import { ChevronDown } from "lucide-react";
import type { PatientProfile } from "@/health/patientProfile";
import { NO_BLOOD_TYPE, orUnspecified } from "@/health/profileValues";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";

const plain = "bg-sunken";
const alarming = "col-span-2 bg-danger-soft";

export function MoreMedicalData({ profile }: { profile: PatientProfile }) {
  const { t } = useI18n();
  const tiles: [TextKey, string, string][] = [
    ["blood", profile.blood_type || NO_BLOOD_TYPE, plain],
    ["emergencypassportm_donante", orUnspecified(profile.organ_donor, t), plain],
    ["emergencypassportm_alergias", profile.allergies, alarming],
    ["emergencypassportm_alerta_medica", profile.medical_notes, alarming],
  ];

  return (
    <details className="group rounded-lg border">
      <summary className="flex min-h-12 items-center justify-between gap-3 rounded-lg px-4 py-2 text-sm font-semibold">
        {t("emergencypassportm_mas_informacion_medica")}
        <ChevronDown size={20} aria-hidden className="shrink-0 transition-transform group-open:rotate-180" />
      </summary>
      <dl className="grid grid-cols-2 gap-2 px-3 pb-3">
        {tiles.map(
          ([label, value, look]) =>
            value && (
              <div key={label} className={`rounded-md p-3 wrap-break-word ${look}`}>
                <dt className="text-xs font-semibold text-muted">{t(label)}</dt>
                <dd className="text-sm font-bold">
                  <bdi>{value}</bdi>
                </dd>
              </div>
            ),
        )}
      </dl>
    </details>
  );
}
