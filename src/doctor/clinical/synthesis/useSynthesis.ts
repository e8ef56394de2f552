import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useAction } from "@/session/useAction";
import { type SynthesisMode, type SynthesisResult, streamSynthesis } from "./api";
import { type SynthesisProgress, withStep } from "./synthesis";

export type Synthesis = ReturnType<typeof useSynthesis>;

/** A synthesis keeps the mode that it was asked in, whatever is chosen while it runs. */
export function useSynthesis(access: BackendAccess) {
  const [mode, setMode] = useState<SynthesisMode>("consensus");
  const [progress, setProgress] = useState<SynthesisProgress>();
  const [result, setResult] = useState<SynthesisResult & { kind: SynthesisMode }>();

  const asking = useAction(
    access,
    (access, question: string, kind: SynthesisMode) =>
      streamSynthesis(access, question, kind, (step) => setProgress((now) => now && withStep(now, step))),
    {
      repeat: "replace",
      inline: true,
      failure: { otherwise: "srch_synth_error", detail: "ignored" },
      onDone: (found, _question, kind) => setResult({ ...found, kind }),
    },
  );

  return {
    mode,
    chooseMode(chosen: SynthesisMode) {
      setMode(chosen);
      setResult(undefined);
    },
    ask(question: string) {
      setResult(undefined);
      setProgress({ kind: mode, sources: {}, writing: false });
      void asking.run(question, mode);
    },
    busy: asking.busy,
    error: asking.error,
    progress: asking.busy ? progress : undefined,
    result,
  };
}
