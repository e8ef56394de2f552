import type { RecordId } from "@/core/ids";

/** An item of the patient's record that an answer of the copilot cites. */
export interface CopilotReference {
  /** "doc", "profile", "meds" or "triage"; without one it is a document. */
  kind?: string;
  name?: string;
  date?: string;
  url?: string;
  id?: RecordId;
}

/** By the number, or the "D" with a number, that the answer writes in brackets. */
export type ReferenceMap = Record<string, CopilotReference | null>;

const MARKER = "<!--telau-refs:";
const END = "-->";
const NONE: ReferenceMap = {};

/** What opens a cited item; the reference's id follows. */
export const REFERENCE_LINK = "#telau-ref-";

/**
 * Cuts the list of references off an answer. While the answer is still arriving, the list or the mark
 * that opens it may be there only in part: that is never shown either.
 */
export function splitRefsTrailer(answer: string): { text: string; references: ReferenceMap } {
  const start = answer.indexOf(MARKER);
  if (start < 0) return { text: withoutBegunMarker(answer), references: NONE };
  const end = answer.lastIndexOf(END);
  return {
    text: answer.slice(0, start),
    references: readReferences(answer.slice(start + MARKER.length, end)),
  };
}

function withoutBegunMarker(answer: string): string {
  for (let length = Math.min(MARKER.length - 1, answer.length); length > 0; length--) {
    if (answer.endsWith(MARKER.slice(0, length))) return answer.slice(0, -length);
  }
  return answer;
}

function readReferences(json: string): ReferenceMap {
  try {
    const references: unknown = JSON.parse(json);
    return typeof references === "object" && references !== null ? (references as ReferenceMap) : NONE;
  } catch {
    return NONE;
  }
}

const has = (references: ReferenceMap, id: string) =>
  Object.hasOwn(references, id) && Boolean(references[id]);

const linkTo = (id: string, words: string) => `[\\[${words}\\]](${REFERENCE_LINK}${id})`;

/** The sources that the model has listed itself, under a heading of their own. */
const OWN_SOURCES =
  /\n+[ \t]*(?:\*\*|#+ *)?(?:Fuentes|Sources|Références|المصادر)[^\S\n]*(?::[^\S\n]*)?(?:\*\*[^\S\n]*)?(?::[^\S\n]*)?\n[\s\S]*/i;

interface CitedAnswer {
  /** Markdown in which citations are links to `REFERENCE_LINK`. */
  text: string;
  /** The ids of the cited items, in the order of their first mention. */
  cited: string[];
  /** The answer was written from numbered items of the record. */
  numbered: boolean;
}

/** Turns the citations of an answer into links. Numbered ones are counted anew, by first mention. */
export function linkCitations(text: string, references: ReferenceMap): CitedAnswer {
  const numbered = Object.keys(references).some((id) => /^\d+$/.test(id));
  const cited: string[] = [];
  if (!numbered) {
    const linked = text.replace(/\[(D\d+)\]/g, (whole, id: string) =>
      has(references, id) ? linkTo(id, id) : whole,
    );
    return { text: linked, cited, numbered };
  }
  const linked = text
    .replace(OWN_SOURCES, "\n")
    .replace(/\[(\d+(?:\s*[,;]\s*\d+)*)\]/g, (whole, group: string) => {
      const ids = group.split(/\s*[,;]\s*/);
      if (!ids.every((id) => has(references, id))) return whole;
      return ids
        .map((id) => {
          if (!cited.includes(id)) cited.push(id);
          return linkTo(id, String(cited.indexOf(id) + 1));
        })
        .join("");
    });
  return { text: linked, cited, numbered };
}
