/*
 * Shows the recording instructions as a numbered list on a full-screen page that reports its
 * closing to the caller.
 */
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { StepNumber } from "@/ui/StepNumber";

/**
 * This order is the order on the page: the key at place 0 gets number 1.
 */
const STEPS = ["tx_step_1", "tx_step_2", "tx_step_3", "tx_step_4"] as const;

export function HowToRecord({ onClose }: { onClose: () => void }) {
  const { t } = useI18n();
  return (
    <FullScreenPage title={t("tx_how")} maxWidth="2xl" onClose={onClose}>
      <Card className="p-5">
        <ol className="space-y-5">
          {STEPS.map((step, place) => (
            <li key={step} className="flex gap-4">
              <StepNumber number={place + 1} />
              {t(step)}
            </li>
          ))}
        </ol>
      </Card>
    </FullScreenPage>
  );
}
