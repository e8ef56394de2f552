import { useState } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";

/** What a form's own checks have found. As the `key` of a `FormError`, `round` brings the same text into view again. */
export function useProblem() {
  const { t } = useI18n();
  const [{ key, round }, setProblem] = useState<{ key?: TextKey; round: number }>({ round: 0 });
  return {
    text: key && t(key),
    round,
    /** Without a key there is none any more. */
    set: (key?: TextKey) => setProblem(({ round }) => ({ key, round: round + 1 })),
  };
}
