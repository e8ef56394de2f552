import { Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";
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
      <Card className="p-5">
        <h2 className="mb-1 flex items-center gap-2 font-bold text-teal">
          <Sparkles size={20} aria-hidden className="shrink-0" />
          {t("nutri_focus")}
        </h2>
        <p dir="auto" className="text-sm">
          {patient_context}
        </p>
      </Card>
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
