import type { ReactNode } from "react";

const RIGHT_TO_LEFT_LETTER = /[\p{Script=Arabic}\p{Script=Hebrew}]/u;

/**
 * For a place that may be given a text of the catalogs or of the backend. On an Arabic page "10 años" would
 * read "años 10"; a bare `bdi` would mend that, but turn an Arabic sentence round that begins with "TELAU".
 */
export function ownDirection(text: ReactNode): ReactNode {
  return typeof text === "string" && !RIGHT_TO_LEFT_LETTER.test(text) ? <bdi dir="ltr">{text}</bdi> : text;
}
