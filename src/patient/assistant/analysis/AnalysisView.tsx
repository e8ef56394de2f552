import {
  ArrowRight,
  ChartColumn,
  FileText,
  FlaskConical,
  MessageCircleQuestion,
  MessagesSquare,
  Pill,
  Plus,
  ScrollText,
  ShieldCheck,
} from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { type Biomarker, medicationText, type PatientDocument } from "@/health/documents";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { BackButton } from "@/ui/BackButton";
import { Badge } from "@/ui/Badge";
import { BarChart } from "@/ui/BarChart";
import { Button } from "@/ui/Button";
import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";
import { TitledCard } from "@/ui/TitledCard";
import { Markdown } from "@/ui/text/Markdown";
import { DraftSavePrompt } from "../DraftSavePrompt";
import type { ShownAnalysis } from "../documents/shownAnalysis";
import { UnreadFiles } from "../UnreadFiles";
import { amountOf } from "./amounts";
import { DoctorQuestions } from "./DoctorQuestions";
import { DocumentHeader } from "./DocumentHeader";
import { DocumentReportPrint } from "./DocumentReportPrint";
import { GlossaryDefinition } from "./GlossaryDefinition";
import { type GlossaryEntry, loadDefinitions, termsOf } from "./glossary";
import { LabValueCard } from "./LabValueCard";
import { SmartReferralCard } from "./SmartReferralCard";

const ConsensusMeterModal = sheetOnDemand(
  async () => (await import("../ConsensusMeterModal")).ConsensusMeterModal,
);

interface AnalysisViewProps extends BackendAccess {
  analysis: ShownAnalysis;
  onBack: () => void;
  /** To where the next document is uploaded. */
  onAnother: () => void;
  /** The draft was put into the record. */
  onKept: (document: Partial<PatientDocument>) => void;
  recheck: () => void;
  /** Goes on in the assistant, which then knows the document. */
  onAsk: () => void;
  onOpenDoctorDirectory: (specialty: string) => void;
}

interface MoreInformation {
  query: string;
  title: string;
  definition: GlossaryEntry | undefined;
}

const questionsByState = new Map<string, TextKey>([
  ["elevado", "lab_query_high"],
  ["alto", "lab_query_high"],
  ["bajo", "lab_query_low"],
]);

/** What a document says, explained: the summary first, then its values, then what to do with them. */
export function AnalysisView({
  apiUrl,
  authHeaders,
  analysis,
  onBack,
  onAnother,
  onKept,
  recheck,
  onAsk,
  onOpenDoctorDirectory,
}: AnalysisViewProps) {
  const { t, language } = useI18n();
  const access = { apiUrl, authHeaders };
  const {
    summary,
    biomarcadores,
    comparativa_historica: changes,
    medicamentos,
    preguntas_medico: questions,
    pregunta_seguimiento: followUp,
  } = analysis;
  const terms = termsOf(analysis);
  const definitions = useLoad(access, loadDefinitions, terms, language);
  const { values, terms: diagnoses } =
    definitions.status === "ready" ? definitions.data : { values: {}, terms: {} };
  const explained = terms.diagnoses.filter((term) => diagnoses[term]?.text);
  const [moreInformation, setMoreInformation] = useState<MoreInformation>();

  const showMore = ({ parametro = "" }: Biomarker, state: string) => {
    const definition = values[parametro];
    setMoreInformation({
      query: t(questionsByState.get(state) ?? "lab_query_any", { param: parametro }),
      title: t("lab_more_title", { param: parametro }),
      definition: definition && { ...definition, term: parametro },
    });
  };

  return (
    <div className="mx-auto flex w-full max-w-5xl flex-col gap-5 px-4 pt-3 pb-12 sm:px-6 lg:pt-6">
      <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-1">
        <BackButton label={t("documentanalyzer_volver_a_mis_documentos")} onClick={onBack} />
        <DocumentReportPrint analysis={analysis} />
      </div>

      <DraftSavePrompt
        {...access}
        key={analysis.draft_id}
        draftId={analysis.draft_id}
        onDone={(kept, document) => kept && onKept(document ?? {})}
        recheck={recheck}
      />
      <DocumentHeader analysis={analysis} />
      <UnreadFiles results={analysis.results} />

      {summary && (
        <TitledCard icon={ScrollText} title={t("app_resumen_clinico")}>
          <Markdown text={summary} />
          {followUp && (
            <button
              type="button"
              onClick={onAsk}
              className="mt-5 flex w-full items-center gap-4 rounded-lg border border-brand-line bg-brand-soft p-4 text-start transition-colors hover:border-brand"
            >
              <MessageCircleQuestion size={26} aria-hidden className="shrink-0 text-brand" />
              <span className="min-w-0 flex-1">
                <span className="block font-bold">
                  <bdi>{followUp}</bdi>
                </span>
                <span className="mt-0.5 block text-xs text-muted">{t("docanalyzer_followup_cta")}</span>
              </span>
              <ArrowRight size={20} aria-hidden className="shrink-0 text-brand rtl:-scale-x-100" />
            </button>
          )}
        </TitledCard>
      )}

      {biomarcadores.length > 0 && (
        <TitledCard
          icon={FlaskConical}
          title={t("documentanalyzer_biomarcadores_y_parametros_analitico")}
          end={
            <Badge>
              {biomarcadores.length} {t("documentanalyzer_parametros")}
            </Badge>
          }
        >
          <ul className="max-md:divide-y max-md:divide-line md:grid md:grid-cols-2 md:gap-4">
            {biomarcadores.map((biomarker, place) => (
              <LabValueCard
                key={place}
                biomarker={biomarker}
                definition={values[biomarker.parametro ?? ""]}
                onMoreInfo={showMore}
              />
            ))}
          </ul>
        </TitledCard>
      )}

      {explained.length > 0 && (
        <TitledCard icon={FileText} title={t("report_terms_title")}>
          <div className="space-y-5">
            {explained.map((term) => (
              <div key={term}>
                <h3 className="mb-1 text-base font-bold">{term}</h3>
                <GlossaryDefinition definition={diagnoses[term]} />
              </div>
            ))}
          </div>
        </TitledCard>
      )}

      {changes.length > 0 && (
        <TitledCard
          icon={ChartColumn}
          title={t("documentanalyzer_evolucion_y_comparativa_historica")}
          end={
            <Badge>
              {changes.length} {t("documentanalyzer_vinculados")}
            </Badge>
          }
        >
          <BarChart
            label={t("documentanalyzer_evolucion_y_comparativa_historica")}
            series={[
              { label: t("documentanalyzer_estudio_anterior"), color: "bg-line-strong" },
              { label: t("documentanalyzer_estudio_actual"), color: "bg-brand" },
            ]}
            groups={changes.map(({ parametro, valor_anterior, valor_actual }) => ({
              label: parametro,
              values: [amountOf(valor_anterior), amountOf(valor_actual)],
            }))}
            height={240}
            showValues
            ownScales
          />
        </TitledCard>
      )}

      {medicamentos.length > 0 && (
        <TitledCard icon={Pill} title={t("documentanalyzer_medicamentos_y_pautas_detectadas")}>
          <ul className="divide-y divide-line">
            {medicamentos.map((item, place) => (
              <li key={place} className="py-3 font-semibold first:pt-0 last:pb-0">
                {medicationText(item)}
              </li>
            ))}
          </ul>
        </TitledCard>
      )}

      {analysis.smart_referral && (
        <SmartReferralCard analysis={analysis} onOpenDoctorDirectory={onOpenDoctorDirectory} />
      )}

      {questions.length > 0 && (
        <TitledCard icon={MessagesSquare} title={t("documentanalyzer_preguntas_recomendadas_para_tu_medic")}>
          <DoctorQuestions questions={questions} filename={analysis.filename} />
        </TitledCard>
      )}

      <p className="flex items-start gap-3 px-1 text-xs text-muted">
        <ShieldCheck size={20} aria-hidden className="shrink-0" />
        <span>
          <strong>{t("documentanalyzer_aviso_informativo")}</strong> {t("ai_generated_short")}{" "}
          {t("documentanalyzer_telau_ai_es_una_herramienta")}
        </span>
      </p>

      <div className="flex flex-col justify-center gap-3 sm:flex-row">
        <Button size="lg" icon={MessageCircleQuestion} onClick={onAsk}>
          {t("documentanalyzer_preguntar_dudas_a_la_ia")}
        </Button>
        <Button size="lg" variant="secondary" icon={Plus} onClick={onAnother}>
          {t("analyze_another_document")}
        </Button>
      </div>

      {moreInformation && (
        <ConsensusMeterModal
          {...access}
          isOpen
          onClose={() => setMoreInformation(undefined)}
          audience="patient"
          purpose="lab"
          initialQuery={moreInformation.query}
          title={moreInformation.title}
          definition={moreInformation.definition}
        />
      )}
    </div>
  );
}
