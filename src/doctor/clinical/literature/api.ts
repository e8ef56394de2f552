import { type BackendAccess, listOf, requestJson } from "@/core/request";

export interface LiteratureResult {
  /** `sourceOf` reads it. */
  source_type?: string;
  title?: string;
  abstract?: string;
  authors?: string[];
  publication_date?: string;
  url?: string;
}

export async function searchLiterature(access: BackendAccess, query: string, userId: unknown) {
  const answer = await requestJson<{ results?: LiteratureResult[] } | undefined>(
    access,
    "/api/medical/search",
    {
      method: "POST",
      json: { query, max_results: 15, user_id: Number.isInteger(userId) ? userId : 1 },
    },
  );
  return listOf(answer?.results);
}
