import type { PatientProfile } from "@/health/patientProfile";
import { bodyMassIndexOf, orUnspecified } from "@/health/profileValues";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";

const tile = "grow rounded-xl border bg-surface p-4 shadow-sm wrap-break-word";
const label = "text-xs font-semibold text-muted";

/** The profile's single values at a glance. */
export function ValueTiles({ profile }: { profile: PatientProfile }) {
  const { t } = useI18n();
  const index = bodyMassIndexOf(profile);
  const measures: [TextKey, string | undefined, string][] = [
    ["medicalhistory_peso", profile.weight, "kg"],
    ["medicalhistory_altura", profile.height, "cm"],
    ["bmi_short", index.value, t(index.label)],
  ];
  const answers: [TextKey, string][] = [
    ["medicalhistory_donante_de_organos", profile.organ_donor],
    ["medicalhistory_seguro_medico_mutua", profile.insurance_provider],
  ];

  return (
    <dl className="flex flex-wrap gap-3">
      {measures.map(([key, value, below]) => (
        <div key={key} className={`${tile} min-w-min basis-24`}>
          <dt className={label}>{t(key)}</dt>
          <dd className="mt-1 text-2xl font-bold tracking-tight tabular-nums">{value || "--"}</dd>
          <dd className="text-xs text-muted">{below}</dd>
        </div>
      ))}
      {answers.map(([key, value]) => (
        <div key={key} className={`${tile} min-w-0 basis-52`}>
          <dt className={label}>{t(key)}</dt>
          <dd className="mt-1 text-lg font-bold">
            <bdi>{orUnspecified(value, t)}</bdi>
          </dd>
        </div>
      ))}
    </dl>
  );
}
