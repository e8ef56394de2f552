import { Info } from "lucide-react";
import { type ReactNode, useCallback, useMemo } from "react";
import type { Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { closeBold } from "@/ui/text/growingText";
import { Markdown } from "@/ui/text/Markdown";
import { type CopilotReference, linkCitations, REFERENCE_LINK, splitRefsTrailer } from "./references";

interface CopilotAnswerProps {
  words: string;
  /** More is on its way. */
  growing?: boolean;
  onReference: (reference: CopilotReference) => void;
}

const isDocument = ({ kind }: CopilotReference) => !kind || kind === "doc";

/** An answer of the copilot; what it cites leads to the patient's record. */
export function CopilotAnswer({ words, growing = false, onReference }: CopilotAnswerProps) {
  const { t } = useI18n();
  const { text, references, cited, numbered } = useMemo(() => {
    const answer = splitRefsTrailer(words);
    const text = growing ? closeBold(answer.text) : answer.text;
    return { ...answer, ...linkCitations(text, answer.references) };
  }, [words, growing]);

  const renderLink = useCallback(
    (href: string, children: ReactNode) => {
      if (!href.startsWith(REFERENCE_LINK)) return undefined;
      const reference = references[href.slice(REFERENCE_LINK.length)];
      if (!reference || !isDocument(reference)) return <strong>{children}</strong>;
      return (
        <button
          type="button"
          onClick={() => onReference(reference)}
          className="rounded-sm px-0.5 font-bold text-brand hover:underline"
        >
          {children}
        </button>
      );
    },
    [references, onReference],
  );

  return (
    <>
      <Markdown text={text} renderLink={renderLink} />
      {cited.length > 0 && (
        <div className="mt-4 border-t border-line pt-3">
          <h4 className="text-xs font-bold text-muted">{t("copilot_sources_title")}</h4>
          <ol className="mt-1 text-sm">
            {cited.map((id, place) => (
              <li key={id} className="flex items-baseline gap-1.5">
                <strong>[{place + 1}]</strong>
                <Source reference={references[id]!} onReference={onReference} />
              </li>
            ))}
          </ol>
        </div>
      )}
      {numbered && (
        <p className="mt-3 flex gap-2 text-xs text-muted">
          <Info size={15} aria-hidden className="mt-px shrink-0" />
          {t("copilot_ai_notice")}
        </p>
      )}
    </>
  );
}

interface SourceProps {
  reference: CopilotReference;
  onReference: (reference: CopilotReference) => void;
}

function Source({ reference, onReference }: SourceProps) {
  const { t } = useI18n();
  const label = (
    <>
      {sourceLabel(reference, t)}
      {reference.date && (
        <>
          {" · "}
          <span className="whitespace-nowrap">{reference.date}</span>
        </>
      )}
    </>
  );
  if (!isDocument(reference)) return <span>{label}</span>;
  return (
    <button
      type="button"
      onClick={() => onReference(reference)}
      className="min-h-9 text-start font-medium wrap-anywhere text-brand hover:underline"
    >
      {label}
    </button>
  );
}

function sourceLabel({ kind, name }: CopilotReference, t: Translate): string {
  if (kind === "doc") return name || t("copilot_src_document");
  if (kind === "profile") return t("copilot_src_profile");
  if (kind === "meds") return t("copilot_src_meds");
  // Without a kind its own name tells more than any word for a kind.
  return (!kind && name) || t("copilot_src_triage");
}
