/*
 * Labels a study with the name and colour of its source.
 */
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { LiteratureResult } from "./api";
import { LiteratureSources, sourceOf } from "./sources";

export function LiteratureSourceBadge({ result }: { result: LiteratureResult }) {
  const { t } = useI18n();
  const source = sourceOf(result);
  // An unknown source appears in slate under the backend's own word, or under a general text when
  // that is missing.
  const { name, hue } = source
    ? LiteratureSources[source]
    : { name: result.source_type || t("medicalsearchmodal_estudio"), hue: "slate" as const };
  return <Badge hue={hue}>{name}</Badge>;
}
