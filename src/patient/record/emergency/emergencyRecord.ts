import { formatDocDate } from "@/core/dates";
import { dotted } from "@/health/freeText";
import { ageOf } from "@/health/profileValues";
import type { Translate } from "@/i18n/lookup";
import type { Citation, PublicEmergencyRecord } from "../passport/api";

/** All that follows the page's own name in the address, as it is written there. */
export const recordIdIn = (path: string) => path.replace(/^\/emergencia\/?/, "").trim();

/** A list of the record, unless it only says that there is nothing. */
export const unlessNone = (text: string | undefined) =>
  /^(ninguna|no registradas)$/i.test(text?.trim() ?? "") ? "" : text;

export function ageText(record: PublicEmergencyRecord, t: Translate): string {
  // The catalog's word closes a parenthesis.
  const years = t("emergencypassportv_anos");
  if (record.age !== undefined) return `${record.age} ${years.replace(")", "")}`;
  return `${record.date_of_birth || "--"} (${ageOf(record) ?? "--"} ${years}`;
}

/** Which documents back these items, and whether any is only the patient's word; "" without items. */
export function sourcesText(
  items: readonly string[],
  citations: Record<string, Citation> | undefined,
  t: Translate,
  locale?: string,
): string {
  const entries = items.map((item) =>
    citations && Object.hasOwn(citations, item) ? citations[item] : undefined,
  );
  const documents = new Set(
    entries.flatMap((entry) => {
      if (!entry) return [];
      const name = t(entry.kind === "analysis" ? "emerg_analysis" : "emerg_report");
      const date = formatDocDate(entry.date, locale);
      return date ? `${name} (${date})` : name;
    }),
  );
  const cited = documents.size > 0;
  return dotted(
    cited && `${t("emerg_source")} ${[...documents].join("; ")}`,
    entries.includes(undefined) && t(cited ? "emerg_source_own" : "emerg_source_all_own"),
  );
}
