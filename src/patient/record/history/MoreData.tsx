import type { PatientProfile } from "@/health/patientProfile";
import { bodyMassIndexOf, orUnspecified } from "@/health/profileValues";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { TitledCard } from "@/ui/TitledCard";
import { ContactRow } from "./ContactRow";

/** The tiles' labels are in capitals, which are hard to read in a list. */
const calmed = (label: string) =>
  label === label.toUpperCase() ? label.charAt(0) + label.slice(1).toLowerCase() : label;

/** The profile's single values as a list in large type, for the senior mode and the kiosk. */
export function MoreData({ profile }: { profile: PatientProfile }) {
  const { t } = useI18n();
  const index = bodyMassIndexOf(profile);
  const rows: [TextKey, string | undefined][] = [
    ["medicalhistory_peso", profile.weight && `${profile.weight} kg`],
    ["medicalhistory_altura", profile.height && `${profile.height} cm`],
    ["bmi_short", index.value && `${index.value} · ${t(index.label)}`],
    ["medicalhistory_donante_de_organos", orUnspecified(profile.organ_donor, t)],
    ["medicalhistory_seguro_medico_mutua", orUnspecified(profile.insurance_provider, t)],
  ];

  return (
    <TitledCard title={t("mh_more_data")}>
      <dl className="-mt-3">
        {rows.map(([label, value]) => (
          <div key={label} className="flex flex-wrap items-baseline justify-between gap-x-4 border-b py-3">
            <dt className="text-muted">{calmed(t(label))}</dt>
            <dd dir="auto" className="min-w-0 text-lg font-bold wrap-break-word">
              {value || "—"}
            </dd>
          </div>
        ))}
      </dl>
      <ContactRow contact={profile.emergency_contact} />
    </TitledCard>
  );
}
