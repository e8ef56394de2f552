import { Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";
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
        <div
          role="note"
          dir="auto"
          className={classes(
            "rounded-lg border p-4 text-sm",
            toneLook[high_risk_notice ? "warning" : "neutral"],
          )}
        >
          <p className="font-bold">{high_risk_notice}</p>
          <p>{disclaimer}</p>
        </div>
      )}
    </>
  );
}
