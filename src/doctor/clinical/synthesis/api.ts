import { type BackendAccess, RequestError, request } from "@/core/request";
import { readJsonLines } from "@/core/streams";

const PATHS = {
  consensus: "/api/advanced-search/query-stream",
  university: "/api/advanced-search/university-query-stream",
};

export type SynthesisMode = keyof typeof PATHS;

export interface SynthesisReference {
  title?: string;
  source?: string;
  year?: string | number;
  /** The backend has checked its link. */
  verified?: boolean;
  abstract?: string;
  _final_url?: string;
}

export interface SynthesisResult {
  /** Cites as "[n]", counting the references from 1. */
  summary?: string;
  references?: SynthesisReference[];
  sources?: Record<string, { status?: string; count?: number }>;
}

export interface SynthesisStreamLine {
  result?: SynthesisResult;
  error?: unknown;
  stage?: "source" | "writing";
  source?: string;
  count?: number;
}

/** Tells each step as it arrives, and ends with the result, whether or not the stream does. */
export async function streamSynthesis(
  access: BackendAccess,
  query: string,
  mode: SynthesisMode,
  onStep: (step: SynthesisStreamLine) => void,
): Promise<SynthesisResult> {
  const reading = new AbortController();
  access.signal?.addEventListener("abort", () => reading.abort());
  const answer = await request({ ...access, signal: reading.signal }, PATHS[mode], {
    method: "POST",
    json: { query, max_results_per_source: 2 },
  });

  const endings: SynthesisStreamLine[] = [];
  await readJsonLines<SynthesisStreamLine>(answer, (line) => {
    if (!line.result && !line.error) return onStep(line);
    endings.push(line);
    reading.abort();
  }).catch(() => {
    // Called off above, or broken: what has arrived decides.
  });

  const result = endings.every((line) => line.result) ? endings.at(-1)?.result : undefined;
  if (!result?.summary && !result?.references?.length) throw new RequestError(answer.status);
  return result;
}
