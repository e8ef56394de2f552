import type { DocumentAnalysis, PatientDocument } from "@/core/documents";
import { type BackendAccess, request, requestJson } from "@/core/request";

/** The documents of the patient's record; an answer that is no list counts as none. */
export async function listDocuments(access: BackendAccess & { signal?: AbortSignal }) {
  const answer = await requestJson<unknown>(access, "/api/me/documents", { signal: access.signal });
  return Array.isArray(answer) ? (answer as PatientDocument[]) : [];
}

export const removeDocument = (access: BackendAccess, id: PatientDocument["id"]) =>
  request(access, `/api/me/documents/${encodeURIComponent(id)}`, { method: "DELETE" });

/** The stored analysis, which may be kept as text; nothing when it cannot be read. */
export function readAnalysis({ analysis_result: stored }: PatientDocument): DocumentAnalysis | undefined {
  try {
    const analysis: unknown = typeof stored === "string" ? JSON.parse(stored) : stored;
    return typeof analysis === "object" && analysis !== null ? analysis : undefined;
  } catch {
    return undefined;
  }
}
