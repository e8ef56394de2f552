import { RequestError } from "@/core/request";
import type { TextKey, Translate } from "@/i18n/lookup";

interface FailureWords {
  /** When the backend has no words of its own. */
  otherwise: TextKey;
  /** For these statuses, ahead of the backend's words. */
  statuses?: Readonly<Record<number, TextKey>>;
  /** When the backend could not be reached, if that is told apart. */
  unreachable?: TextKey;
  /** "joined" also reads a list of messages; "ignored" never shows the backend's words. */
  detail?: "joined" | "ignored";
}

/** How a failure is worded. A key alone: the backend's own words, else that text. */
export type Failure = TextKey | FailureWords;

/** What to tell about a failed request. */
export function failureText(error: unknown, t: Translate, failure: Failure): string {
  const words: FailureWords = typeof failure === "string" ? { otherwise: failure } : failure;
  if (!(error instanceof RequestError)) return t(words.otherwise);
  const key = error.status === 0 ? words.unreachable : words.statuses?.[error.status];
  if (key) return t(key);
  const said = words.detail === "joined" ? error.joinedDetail : error.detail;
  return (words.detail !== "ignored" && said) || t(words.otherwise);
}
