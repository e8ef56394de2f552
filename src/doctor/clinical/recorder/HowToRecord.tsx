import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

const STEPS = ["tx_step_1", "tx_step_2", "tx_step_3", "tx_step_4"] as const;

export function HowToRecord({ onClose }: { onClose: () => void }) {
  const { t } = useI18n();
  return (
    <FullScreenPage title={t("tx_how")} maxWidth="2xl" onClose={onClose}>
      <Card className="p-5">
        <ol className="space-y-5">
          {STEPS.map((step, place) => (
            <li key={step} className="flex gap-4">
              <span className="flex size-8 shrink-0 items-center justify-center rounded-full bg-brand text-sm font-bold text-white">
                {place + 1}
              </span>
              {t(step)}
            </li>
          ))}
        </ol>
      </Card>
    </FullScreenPage>
  );
}
