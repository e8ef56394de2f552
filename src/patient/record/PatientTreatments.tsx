import { personOf } from "@/core/identity";
import type { PatientPageProps } from "@/health/patientProfile";
import { displayNameOf } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import { PatientTopNav } from "@/patient/home/PatientTopNav";
import { MedicationPlan } from "./medication/MedicationPlan";

export type PatientTreatmentsProps = PatientPageProps;

/** The medication plan: what is taken when, and what has been taken today. */
export function PatientTreatments({ apiUrl, authHeaders, ...bar }: PatientTreatmentsProps) {
  const { t } = useI18n();
  return (
    <>
      <PatientTopNav {...bar} activeTab="treatments" />
      <main className="relative isolate mx-auto w-full max-w-6xl px-4 pt-6 pb-8 sm:px-6 lg:pt-10 lg:pb-16">
        <img
          src="/images/abstract_woman_bg.jpg"
          alt=""
          className="absolute end-0 top-0 -z-10 h-56 w-2/3 max-w-2xl mask-x-from-60% mask-b-from-30% object-cover opacity-50 rtl:-scale-x-100 dark:hidden"
        />
        <header className="mb-6">
          <h1 className="text-2xl font-extrabold tracking-tight sm:text-4xl">
            {t("my_medications")} <span className="text-brand">{t("medications")}</span>
          </h1>
          <p className="mt-1 text-sm text-muted">{t("mark_medications_taken")}</p>
        </header>
        {/* What was typed for one person must not be saved under the next. */}
        <MedicationPlan
          key={personOf(authHeaders)}
          access={{ apiUrl, authHeaders }}
          patientName={displayNameOf(bar.userProfile, bar.username, t)}
        />
      </main>
    </>
  );
}
