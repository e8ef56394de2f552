import { ClipboardList, FlaskConical, type LucideIcon, Pill, Stethoscope } from "lucide-react";
import { useEffect, useMemo, useRef, useState } from "react";
import { API_BASE } from "@/core/backend";
import type { BackendAccess } from "@/core/request";
import { listDocuments } from "@/health/documents";
import {
  buildDocumentFacts,
  type DocumentFact,
  type DocumentFactSet,
  type FactKind,
  groupFactsBySources,
} from "@/health/facts";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import { LinkButton } from "@/ui/LinkButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { TitledCard } from "@/ui/TitledCard";
import { RangeText } from "./analysis/RangeText";
import { SourceLine } from "./SourceLine";

const DocumentFactKinds: { key: FactKind; title: TextKey; icon: LucideIcon }[] = [
  { key: "diagnoses", title: "docfacts_diagnoses", icon: Stethoscope },
  { key: "meds", title: "docfacts_meds", icon: Pill },
  { key: "results", title: "docfacts_results", icon: FlaskConical },
  { key: "findings", title: "docfacts_findings", icon: ClipboardList },
];

const SHOWN_AT_FIRST = 5;

interface DocumentFactsProps extends Pick<BackendAccess, "authHeaders"> {
  /** Gets what the documents say, whenever it is worked out anew. */
  onFacts?: (facts: DocumentFactSet) => void;
  /** Raised by the caller after a document was added: the panel reads them again. */
  reloadKey?: number;
}

/** What the patient's documents say, each thing with the documents that it stands in. */
export function DocumentFacts({ authHeaders, onFacts, reloadKey = 0 }: DocumentFactsProps) {
  const { t } = useI18n();
  const documents = useLoad({ apiUrl: API_BASE, authHeaders }, listDocuments);
  const { reload } = documents;
  const loaded = shownOf(documents);
  const failed = documents.status === "failed" && !loaded;
  const facts = useMemo(() => (loaded || failed ? buildDocumentFacts(loaded) : undefined), [loaded, failed]);

  const readAt = useRef(reloadKey);
  useEffect(() => {
    if (readAt.current === reloadKey) return;
    readAt.current = reloadKey;
    reload();
  }, [reloadKey, reload]);

  useEffect(() => {
    if (facts) onFacts?.(facts);
  }, [facts, onFacts]);

  if (!facts) return null;
  const kinds = DocumentFactKinds.filter(({ key }) => facts[key].length > 0);
  return (
    <TitledCard title={t("docfacts_title")} subtitle={t("docfacts_disclaimer")}>
      {failed && <LoadFailed onRetry={reload} />}
      {!failed && kinds.length === 0 && <p className="text-sm">{t("docfacts_empty")}</p>}
      <div className="-mt-4 divide-y divide-line empty:hidden">
        {kinds.map(({ key, title, icon }) => (
          <FactBox key={key} title={t(title)} icon={icon} facts={facts[key]} />
        ))}
      </div>
    </TitledCard>
  );
}

interface FactBoxProps {
  title: string;
  icon: LucideIcon;
  facts: DocumentFact[];
}

function FactBox({ title, icon: Icon, facts }: FactBoxProps) {
  const { t } = useI18n();
  const [expanded, setExpanded] = useState(false);
  const shown = expanded ? facts : facts.slice(0, SHOWN_AT_FIRST);
  return (
    <section className="py-5 last:pb-0">
      <h3 className="mb-3 flex items-center gap-2.5 text-base font-bold">
        <Icon size={20} aria-hidden className="shrink-0 text-brand" />
        <span>
          {title} <span className="font-semibold text-muted">({facts.length})</span>
        </span>
      </h3>
      <div className="space-y-4">
        {groupFactsBySources(shown).map((group) => (
          <div key={`${group[0]!.sources[0]!.id} ${group[0]!.text}`}>
            <ul className="space-y-1.5">
              {group.map((fact) => (
                <FactLine key={fact.text} fact={fact} />
              ))}
            </ul>
            <SourceLine sources={group[0]!.sources} className="mt-1.5" />
          </div>
        ))}
      </div>
      {facts.length > SHOWN_AT_FIRST && (
        <LinkButton aria-expanded={expanded} onClick={() => setExpanded(!expanded)} className="mt-2 -mb-2">
          {expanded ? t("docfacts_less") : t("docfacts_more", { n: facts.length })}
        </LinkButton>
      )}
    </section>
  );
}

function FactLine({ fact: { text, range, state } }: { fact: DocumentFact }) {
  const { t } = useI18n();
  return (
    <li className="flex flex-wrap items-center gap-x-2.5 gap-y-1 text-sm">
      <span className="wrap-anywhere">
        <bdi className="font-semibold">{text}</bdi>
        {range && (
          <>
            {" · "}
            <span className="inline-block">
              <RangeText text={t("docfacts_range")} range={range} />
            </span>
          </>
        )}
      </span>
      {state === "elevado" && <Badge tone="warning">{t("docfacts_above")}</Badge>}
      {state === "bajo" && <Badge tone="warning">{t("docfacts_below")}</Badge>}
    </li>
  );
}
