import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueLook } from "@/ui/display/hue";
import type { LiteratureResult } from "./api";
import { LiteratureSources, sourceOf } from "./sources";

export function LiteratureSourceBadge({ result }: { result: LiteratureResult }) {
  const { t } = useI18n();
  const source = sourceOf(result);
  const { name, hue } = source
    ? LiteratureSources[source]
    : { name: result.source_type || t("medicalsearchmodal_estudio"), hue: "slate" as const };
  return (
    <span className={classes("rounded-full px-2.5 py-1 text-xs font-semibold", hueLook(hue))}>{name}</span>
  );
}
