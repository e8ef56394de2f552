import { Navigate, useNavigate } from "react-router";
import { useI18n } from "@/i18n/useI18n";
import { useAuth } from "@/session/auth";
import { isFeatureEnabled } from "@/session/features";
import { BackButton } from "@/ui/BackButton";
import { classes } from "@/ui/classes";
import { FormError } from "@/ui/fields/FormError";
import { AlertsOffer } from "./synthesis/AlertsOffer";
import { EvidenceHeader } from "./synthesis/EvidenceHeader";
import { QuestionCard } from "./synthesis/QuestionCard";
import { SynthesisSteps } from "./synthesis/SynthesisSteps";
import { SynthesisView } from "./synthesis/SynthesisView";
import { useSynthesis } from "./synthesis/useSynthesis";

/** A clinical question, written or dictated, answered by a synthesis of the literature with its references. */
export function MedicalSearchV1() {
  const { t } = useI18n();
  const navigate = useNavigate();
  const { user, apiUrl, authHeaders } = useAuth();
  const synthesis = useSynthesis({ apiUrl, authHeaders });
  if (!user) return <Navigate to="/" replace />;
  const isDoctor = user.role === "doctor";
  const offersAlerts = isDoctor && isFeatureEnabled("alerts");

  return (
    <main className="mx-auto flex w-full max-w-7xl flex-col gap-4 px-4 pt-3 pb-28 sm:px-6">
      <BackButton label={t("back")} onClick={() => void navigate(isDoctor ? "/medico" : "/paciente")} />
      <EvidenceHeader />
      <div className={classes("grid items-start gap-4", offersAlerts && "lg:grid-cols-[7fr_5fr]")}>
        <QuestionCard apiUrl={apiUrl} {...synthesis} />
        {offersAlerts && <AlertsOffer />}
      </div>
      <FormError text={synthesis.error} />
      {synthesis.progress && <SynthesisSteps {...synthesis.progress} />}
      {synthesis.result && <SynthesisView {...synthesis.result} />}
    </main>
  );
}
