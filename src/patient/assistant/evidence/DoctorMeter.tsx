/*
 * Lays out the full-screen page where a doctor asks a clinical question and reads the outcome. The
 * text, the asking and the evaluation all belong to the meter passed in, and the page keeps no
 * state of its own. The form and the example buttons both end in ask; the fields of the evaluation
 * then decide whether an error, the progress, the examples or a result is shown.
 */
import { FlaskConical, Gauge } from "lucide-react";
import type { FormEvent } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { SearchField } from "@/ui/fields/SearchField";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import { ConsensusProgress } from "./ConsensusProgress";
import { ConsensusResultView } from "./ConsensusResultView";
import type { ConsensusMeter } from "./useConsensusMeter";

/**
 * Translation keys, not texts: what is asked is the translation in the reader's language. The
 * const assertion keeps them as literal types instead of plain strings.
 */
const examples = [
  "consensus_example_fasting",
  "consensus_example_ezetimibe",
  "consensus_example_aspirin",
  "consensus_example_mediterranean",
] as const;

interface DoctorMeterProps {
  meter: ConsensusMeter;
  /**
   * Used by both the page frame and the close button in the footer.
   */
  onClose: () => void;
}

/** The evidence as research: answers counted, every study in view. */
export function DoctorMeter({ meter, onClose }: DoctorMeterProps) {
  const { t } = useI18n();
  const { text, setText, ask, evaluation } = meter;
  // Each field is tested separately, so an error can stand above the examples. The examples need
  // both no run and no result.
  const { running, progress, result, error } = evaluation;

  // Serves the button as well as Enter in the field. A blank text disables the submit button, and
  // browsers then don't submit the form on Enter either.
  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    ask(text);
  };

  // The submit button keeps one accessible name through aria-label while its visible label changes
  // during a run.
  return (
    <FullScreenPage
      onClose={onClose}
      maxWidth="4xl"
      icon={<Gauge size={20} aria-hidden />}
      title={t("brand_telau_evidence")}
      subtitle={t("consensusmetermoda_medidor_de_consenso_cientifico_en_la")}
    >
      <Card className="space-y-6 p-4 sm:p-7">
        <Badge tone="brand" icon={FlaskConical}>
          {t("consensusmetermoda_evidencia_pubmed_cochrane")}
        </Badge>
        <form onSubmit={submit} className="flex gap-2 max-sm:flex-col">
          <SearchField
            value={text}
            onChange={setText}
            label={t("consensusmetermoda_plantea_una_duda_clinica_ej_el")}
            className="min-w-0 flex-1"
          />
          <Button
            type="submit"
            icon={Gauge}
            loading={running}
            disabled={!text.trim()}
            aria-label={t("consensusmetermoda_medir_consenso")}
          >
            {t(running ? "consensusmetermoda_analizando" : "consensusmetermoda_medir_consenso")}
          </Button>
        </form>
        {error && <Notice tone="danger">{error}</Notice>}
        {running && <ConsensusProgress progress={progress} forPatient={false} />}
        {!running && !result && <Examples onAsk={ask} />}
        {result && <ConsensusResultView result={result} forPatient={false} />}
        <footer className="flex flex-wrap items-center justify-between gap-4 border-t border-line pt-5">
          <p className="min-w-0 flex-1 basis-64 text-xs text-pretty text-muted">
            {t("consensusmetermoda_telau_evidencia_recopila_literatura_de_p")}
          </p>
          <Button variant="secondary" onClick={onClose}>
            {t("patient_close")}
          </Button>
        </footer>
      </Card>
    </FullScreenPage>
  );
}

/**
 * A click asks at once with the same translated text the button shows, without going through the
 * form.
 */
function Examples({ onAsk }: { onAsk: (question: string) => void }) {
  const { t } = useI18n();
  return (
    <section className="space-y-3">
      <p className="text-sm text-muted">{t("consensusmetermoda_o_prueba_con_una_de_estas")}</p>
      <div className="grid gap-2.5 sm:grid-cols-2">
        {examples.map((key) => (
          <Button
            key={key}
            variant="secondary"
            onClick={() => onAsk(t(key))}
            className="justify-start text-start font-medium"
          >
            {t(key)}
          </Button>
        ))}
      </div>
    </section>
  );
}
