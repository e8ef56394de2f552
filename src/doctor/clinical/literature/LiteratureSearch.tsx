/*
 * Puts the literature search together: form, document notice, suggested topics, error, results and
 * waiting message. One hook holds the state for all of them, and the elements below appear or
 * vanish according to it. Older results can stand beside an error or a running search, but the
 * messages for an empty outcome cannot.
 */
import { FileText, SearchX, X } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { EmptyState } from "@/ui/EmptyState";
import { Chip, ChipRow } from "@/ui/fields/Chip";
import { IconButton } from "@/ui/IconButton";
import { Notice } from "@/ui/Notice";
import { Outcome } from "@/ui/Outcome";
import { LiteratureForm } from "./LiteratureForm";
import { LiteratureResults } from "./LiteratureResults";
import { LiteratureTopics, type Searcher } from "./queries";
import { useLiterature } from "./useLiterature";

export function LiteratureSearch({ access, searcher }: { access: BackendAccess; searcher?: Searcher }) {
  const { t } = useI18n();
  // Called once here and shared: a second call would make a separate search with its own query and
  // results.
  const literature = useLiterature(access, searcher);
  const { query, found, error, isSearching, documentName } = literature;
  // A document that could not be read counts as an error here too, so it also holds back the
  // messages for an empty outcome.
  const isSettled = !isSearching && !error;

  // Before the first answer `found` is undefined and no result element is drawn. With an empty
  // answer LiteratureResults draws nothing and the empty state speaks instead.
  return (
    <>
      <LiteratureForm {...literature} />
      {documentName && (
        <Notice
          icon={FileText}
          close={<IconButton icon={X} label={t("patient_close")} onClick={literature.forgetDocument} />}
          className="wrap-anywhere"
        >
          {t("medicalsearchmodal_analizado_para_busqueda")} <strong dir="auto">{documentName}</strong>
        </Notice>
      )}
      <ChipRow label={t("suggested_topics")}>
        {LiteratureTopics.map((key) => t(key)).map((topic) => (
          <Chip
            key={topic}
            pressed={topic.toLowerCase() === query.toLowerCase()}
            onClick={() => literature.search(topic)}
          >
            {topic}
          </Chip>
        ))}
      </ChipRow>
      {error && (
        <Notice tone="danger" title={t("search_error_title")}>
          <p dir="auto">{error}</p>
        </Notice>
      )}
      {found && <LiteratureResults {...found} isSettled={isSettled} />}
      {isSettled && found?.results.length === 0 && (
        <EmptyState icon={SearchX} title={t("no_recent_studies")} text={t("try_manual_search")} />
      )}
      {isSearching && (
        <Outcome
          busy
          role="status"
          title={t("searching_latest_research")}
          text={t("medicalsearchmodal_conectando_con_literatura_cientifica")}
          className="py-10"
        />
      )}
    </>
  );
}
