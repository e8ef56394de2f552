import { ArrowLeft, Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "./Button";

/** Stands in for an address whose feature is switched off. */
export function ComingSoon() {
  const { t } = useI18n();
  return (
    <main className="flex min-h-dvh flex-col items-center justify-center px-6 py-12 text-center">
      <span className="mb-6 flex size-20 items-center justify-center rounded-full bg-brand-soft text-brand">
        <Sparkles size={34} aria-hidden />
      </span>
      <h1 className="text-3xl font-extrabold tracking-tight">{t("coming_soon_title")}</h1>
      <p className="mt-3 max-w-md text-base text-pretty text-muted">{t("coming_soon_text")}</p>
      <Button variant="secondary" size="lg" className="mt-8" onClick={() => window.history.back()}>
        <ArrowLeft size={18} aria-hidden className="rtl:-scale-x-100" />
        {t("coming_soon_back")}
      </Button>
    </main>
  );
}
