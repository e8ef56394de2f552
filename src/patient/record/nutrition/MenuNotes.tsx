import { Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Notice } from "@/ui/Notice";
import { TitledCard } from "@/ui/TitledCard";
import type { NutritionPlan } from "./api";

/** What this menu aims at, and what the backend warns of. */
export function MenuNotes({
  plan: { patient_context, high_risk_notice, disclaimer },
}: {
  plan: NutritionPlan;
}) {
  const { t } = useI18n();
  return (
    <>
      <TitledCard icon={Sparkles} tone="teal" title={t("nutri_focus")}>
        <p dir="auto" className="text-sm">
          {patient_context}
        </p>
      </TitledCard>
      {(high_risk_notice || disclaimer) && (
        <Notice
          role="note"
          tone={high_risk_notice ? "warning" : "neutral"}
          title={high_risk_notice && <bdi>{high_risk_notice}</bdi>}
        >
          {disclaimer && <p dir="auto">{disclaimer}</p>}
        </Notice>
      )}
    </>
  );
}
