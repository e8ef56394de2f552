/*
 * Lists the studies of a result as numbered cards under a heading with their count. A card's
 * number is its place in the articles plus one, and its id is built from that number through
 * studyAnchor, which is how the marks in a doctor's summary find it. Facts an article lacks, such
 * as its answer or sample size, leave no gap in the card, and some appear only when the result's
 * status is ok.
 */
import { ExternalLink as Opens, UsersRound } from "lucide-react";
import { backendKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { AnswerMark } from "./AnswerMark";
import { studyAnchor } from "./ConsensusSynthesis";
import { answerHues, type ConsensusArticle, type ConsensusResult, isAnswer } from "./consensus";
import { EvidencePill } from "./EvidencePill";

interface ConsensusStudiesProps {
  result: ConsensusResult;
  /**
   * Changes the wording and allows the note on how many studies are shown; the cards are the same
   * for both readers.
   */
  forPatient: boolean;
}

/**
 * List keys join source_id and index, so two articles with the same source_id still get different
 * keys.
 */
export function ConsensusStudies({ result, forPatient }: ConsensusStudiesProps) {
  const { t } = useI18n();
  // With 20 studies analysed and 8 articles, a patient is told that 8 of 20 are shown. With 8 and
  // 8, or with no total, the note is left out.
  const { articles = [], total_articles_analyzed: total = 0 } = result;
  const shown = articles.length;
  return (
    <section className="space-y-4">
      <header className="flex flex-wrap items-center justify-between gap-2">
        <h3 className="text-lg font-bold">
          {t(forPatient ? "pcons_studies" : "consensus_studies_analyzed", { count: shown })}
        </h3>
        <Badge tone="teal">{t(forPatient ? "pcons_peer" : "consensusmetermoda_revisados_por_pares")}</Badge>
      </header>
      {forPatient && total > shown && (
        <p className="text-sm text-muted">{t("pcons_top_note", { shown, total })}</p>
      )}
      <ol className="space-y-3">
        {articles.map((article, index) => (
          <li key={`${article.source_id} ${index}`}>
            <StudyCard article={article} number={index + 1} summarised={result.status === "ok"} />
          </li>
        ))}
      </ol>
    </section>
  );
}

interface StudyCardProps {
  article: ConsensusArticle;
  /**
   * Counts from 1 and must follow the order of the articles: the third card shows [3] and has the
   * id cons-ref-3, which the mark [3] points to.
   */
  number: number;
  /** The studies were read, not only found. */
  summarised: boolean;
}

/**
 * A tabIndex of -1 lets goToStudy move the focus here without adding a stop to the Tab order. The
 * focus styles replace the outline and show which study was reached.
 */
function StudyCard({ article, number, summarised }: StudyCardProps) {
  const { t, locale } = useI18n();
  // No citations means no badge, but a sample size of 0 is shown, because only undefined and null
  // are skipped. The note on studies not counted needs counted to be exactly false, so a missing
  // flag says nothing.
  const { answer, study_type, sample_size, citations = 0, highly_cited, summary_finding, year } = article;
  // Groups digits the way the reader's language does: 12500 becomes 12,500 in English.
  const digits = (count: number) => count.toLocaleString(locale);
  // Narrows the answer before it picks a hue and a translation key; without this check an
  // unexpected value would reach both.
  const answered = isAnswer(answer);
  return (
    <Card
      id={studyAnchor(number)}
      tabIndex={-1}
      className="space-y-3 p-4 outline-none sm:p-5 focus:border-brand focus:ring-3 focus:ring-brand/20"
    >
      <div className="flex flex-wrap items-center gap-2">
        <span className="text-sm font-bold text-muted">[{number}]</span>
        {answered && (
          <Badge hue={answerHues[answer]} className="*:flex *:items-center *:gap-1.5">
            <AnswerMark answer={answer} />
            {t(`cons_answer_${answer}`)}
          </Badge>
        )}
        {summarised && study_type && (
          <EvidencePill level={article.evidence_level}>
            {t(backendKey(`grade_type_${study_type}`), t("grade_type_other"))}
          </EvidencePill>
        )}
        {citations > 0 && (
          <Badge hue={highly_cited ? "violet" : "slate"}>
            {highly_cited && `${t("cons_highly_cited")} · `}
            {t("cons_citations", { count: digits(citations) })}
          </Badge>
        )}
        {sample_size !== undefined && sample_size !== null && (
          <span className="inline-flex items-center gap-1.5 text-xs text-muted">
            <UsersRound size={14} aria-hidden />
            {t("cons_participants", { count: digits(sample_size) })}
          </span>
        )}
      </div>
      <h4 dir="auto" className="text-base font-semibold text-pretty">
        {article.title}
      </h4>
      {summary_finding && (
        <p dir="auto" className="text-sm text-pretty">
          <strong className="font-semibold">{t("consensusmetermoda_hallazgo")}</strong> {summary_finding}
        </p>
      )}
      {summarised && answer && article.counted === false && (
        <p className="text-xs text-muted">{t("cons_not_counted")}</p>
      )}
      <p className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2 text-xs text-muted">
        <span dir="auto">
          {article.authors} • <cite>{article.journal}</cite>
          {year ? ` (${year})` : ""}
        </span>
        <ExternalLink
          href={article.url}
          className="inline-flex min-h-10 items-center gap-1.5 text-sm font-semibold"
        >
          {t("cons_view_study")}
          <Opens size={14} aria-hidden />
        </ExternalLink>
      </p>
    </Card>
  );
}
