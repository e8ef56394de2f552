import { ArrowLeft, Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "./Button";
import { Outcome } from "./Outcome";

/** Stands in for an address whose feature is switched off. */
export function ComingSoon() {
  const { t } = useI18n();
  return (
    <main className="grid min-h-dvh place-items-center px-6 py-12">
      <Outcome
        icon={Sparkles}
        title={t("coming_soon_title")}
        titleAs="h1"
        text={t("coming_soon_text")}
        className="*:first:rounded-full"
      >
        <Button variant="secondary" onClick={() => window.history.back()}>
          <ArrowLeft size={18} aria-hidden className="rtl:-scale-x-100" />
          {t("coming_soon_back")}
        </Button>
      </Outcome>
    </main>
  );
}
