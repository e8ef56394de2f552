import { Salad } from "lucide-react";
import { useEffect, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ProgressBar } from "@/ui/Progress";
import { progressAfter } from "./menu";

const TICK_MS = 300;

/** Shown for as long as a menu is being written. */
export function MenuProgress() {
  const { t } = useI18n();
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const start = Date.now();
    const timer = setInterval(() => setSeconds((Date.now() - start) / 1000), TICK_MS);
    return () => clearInterval(timer);
  }, []);
  const { percent, step } = progressAfter(seconds);

  return (
    <Card className="mx-auto flex w-full max-w-xl flex-col items-center gap-4 px-5 py-10 text-center sm:px-10">
      <IconTile icon={Salad} tone="success" size="lg" className="animate-pulse" />
      <h2 className="text-xl font-bold">{t("nutri_loading")}</h2>
      <ProgressBar percent={percent} tone="success" label={t("nutri_loading")} />
      <p aria-live="polite" className="text-sm font-semibold">
        {t(step)}
      </p>
      <p className="text-sm text-muted">{t("nutri_loading_text")}</p>
    </Card>
  );
}
