import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { Outcome } from "@/ui/Outcome";

const steps = ["docanalyzer_step_ocr", "docanalyzer_step_biomarkers", "docanalyzer_step_summary"] as const;

interface AnalyzingViewProps {
  fileCount: number;
}

/** While the backend reads. It says nothing of how far it is. */
export function AnalyzingView({ fileCount }: AnalyzingViewProps) {
  const { t } = useI18n();
  const several = fileCount > 1;
  return (
    <div className="mx-auto w-full max-w-2xl px-4 py-10 sm:px-6 lg:py-20">
      <Card role="status" className="flex flex-col items-center px-6 py-12 text-center">
        <Outcome
          busy
          titleAs="h1"
          title={
            several ? t("docanalyzer_analyzing_files", { count: fileCount }) : t("zorvane_reading_document")
          }
          text={t(
            several
              ? "documentanalyzer_correlacionando_hallazgos_visuales_bioma"
              : "documentanalyzer_extrayendo_biomarcadores_diagnosticos_y_",
          )}
        />
        <ul className="mt-8 space-y-3 text-start">
          {steps.map((step) => (
            <li key={step} className="flex items-center gap-3 text-sm">
              <span aria-hidden className="size-2.5 shrink-0 animate-pulse rounded-full bg-brand" />
              {t(step)}
            </li>
          ))}
        </ul>
      </Card>
    </div>
  );
}
