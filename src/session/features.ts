import { FEATURES } from "@/core/settings";

export type Feature = "chat" | "alerts" | "search" | "preview";

/** "true" turns everything on; otherwise the names that the list holds, separated by commas. */
function featureTest(list: string): (name: string) => boolean {
  const trimmed = list.trim();
  const names = new Set(trimmed.split(",").map((name) => name.trim()));
  return (name) => name !== "" && (trimmed === "true" || names.has(name));
}

const enabled = featureTest(FEATURES);

export function isFeatureEnabled(name: Feature): boolean {
  return enabled(name);
}
