import { NO_BLOOD_TYPE } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import type { PublicEmergencyRecord } from "../passport/api";
import { ageText } from "./emergencyRecord";

const badge = "flex flex-wrap items-baseline justify-center gap-x-1.5 rounded-md px-3 py-1 text-center";

/** Who this is, with blood group and donor's answer. */
export function EmergencyIdentity({ record }: { record: PublicEmergencyRecord }) {
  const { t } = useI18n();
  const { organ_donor, weight, height } = record;
  const donor = organ_donor === t("emergencypassportv_si") ? t("emergencypassportv_si_2") : organ_donor;
  const traits = [
    ageText(record, t),
    record.gender || t("not_specified"),
    weight && `${weight} kg`,
    height && `${height} cm`,
  ];

  return (
    <>
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2 bg-navy px-4 py-3 text-white sm:px-6 sm:py-4">
        <div className="flex flex-[99_1_14rem] items-center gap-2.5 text-xs leading-tight">
          <span
            aria-hidden
            className="flex size-8 shrink-0 items-center justify-center rounded-sm bg-danger text-base"
          >
            ✚
          </span>
          <p>
            <span className="block font-extrabold tracking-wide">
              {t("emergencypassportv_identificacion_medica")}
            </span>
            {t("emergencypassportv_ficha_tactica_de_emergencia")}
          </p>
        </div>
        <dl className="flex grow gap-2 text-xs font-bold *:grow">
          <div className={`${badge} shrink-0 content-center bg-danger`}>
            <dt>{t("emergencypassportv_grupo")}</dt>
            <dd dir="ltr" className="text-2xl leading-tight font-extrabold">
              {record.blood_type || NO_BLOOD_TYPE}
            </dd>
          </div>
          <div className={`${badge} content-center border border-white/30`}>
            <dt>{t("emergencypassportv_donante")}</dt>
            <dd dir="auto">{donor || t("emergencypassportv_n_d")}</dd>
          </div>
        </dl>
      </div>
      <div className="px-4 py-3 sm:px-6 sm:py-4">
        <p className="text-xs leading-tight font-extrabold text-muted">
          {t("emergencypassportv_paciente_titular")}
        </p>
        <h2 className="text-xl leading-tight font-extrabold wrap-break-word sm:text-3xl">
          <bdi>{record.full_name || t("default_patient_name")}</bdi>
        </h2>
        <ul className="mt-1.5 flex flex-wrap gap-1">
          {traits.filter(Boolean).map((trait, place) => (
            <li key={place} dir="auto" className="rounded-sm bg-sunken px-2 py-0.5 text-xs font-semibold">
              {trait}
            </li>
          ))}
        </ul>
      </div>
    </>
  );
}
