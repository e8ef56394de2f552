import { type SetStateAction, useCallback, useState } from "react";

/**
 * What is being typed, attached or chosen for one person, patient or conversation, and isn't sent yet. Another
 * `owner` has a draft of their own; this one is there again on returning. What arrives late, such as a picture
 * that was still being read, joins the draft that it was meant for.
 */
export function useDraft<Draft>(owner: string, empty: Draft) {
  const [drafts, setDrafts] = useState<Record<string, Draft>>({});
  const setDraft = useCallback(
    (change: SetStateAction<Draft>) =>
      setDrafts((all) => {
        const now = all[owner] ?? empty;
        return { ...all, [owner]: change instanceof Function ? change(now) : change };
      }),
    [owner, empty],
  );
  const forgetDrafts = useCallback(() => setDrafts({}), []);
  return [drafts[owner] ?? empty, setDraft, forgetDrafts] as const;
}
