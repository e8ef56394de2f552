import { ArrowLeft, Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "./Button";

/** Stands in for a function that is not there yet. */
export function ComingSoon() {
  const { t } = useI18n();
  return (
    <main className="grid min-h-dvh place-items-center bg-canvas p-6">
      <div className="flex max-w-md flex-col items-center gap-4 text-center">
        <span className="grid size-16 place-items-center rounded-full bg-brand-soft text-brand">
          <Sparkles size={28} aria-hidden />
        </span>
        <h1 className="text-2xl font-bold">{t("coming_soon_title")}</h1>
        <p className="text-muted">{t("coming_soon_text")}</p>
        <Button onClick={() => window.history.back()}>
          <ArrowLeft size={20} aria-hidden className="rtl:-scale-x-100" />
          {t("coming_soon_back")}
        </Button>
      </div>
    </main>
  );
}
