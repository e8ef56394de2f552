/*
 * Splits the text of a report with parseReportSections and shows each section in a box of its own,
 * in the fixed order of ReportSections and not in the order in which they were written. What
 * stands ahead of the first heading goes above them. A text without any known heading fills that
 * upper box alone.
 */
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueClass } from "@/ui/display/hue";
import { parseReportSections, ReportSections, textBeforeSections } from "./reportSections";

const WRITTEN = "text-sm wrap-anywhere whitespace-pre-wrap";

/** A report as its four sections, below whatever it says first; one without their headings as it is written. */
export function ReportSectionsView({ text }: { text: string | undefined }) {
  const { t } = useI18n();
  if (!text) return <p className="text-sm text-muted">{t("creport_no_report")}</p>;

  // Undefined here means that no heading was found at all. A section that is missing or empty
  // among others that were found still gets its box, with a muted note instead of text.
  const sections = parseReportSections(text);
  // textBeforeSections gives "" when there is no heading, so the whole text has to be taken here,
  // or such a report would show nothing.
  const asWritten = sections ? textBeforeSections(text) : text;
  return (
    <div className="flex flex-col gap-3">
      {asWritten && (
        <p dir="auto" className={classes(WRITTEN, "rounded-lg bg-sunken p-4")}>
          {asWritten}
        </p>
      )}
      {sections && (
        <dl className="grid gap-3 md:grid-cols-2">
          {ReportSections.map(({ key, label, hue }) => (
            <div key={key} className={classes(hueClass(hue), "rounded-lg border border-hue-line p-4")}>
              <dt className="mb-2 w-fit rounded-sm bg-hue-soft px-2 py-0.5 text-xs font-bold tracking-wide text-hue uppercase">
                {t(label)}
              </dt>
              <dd dir="auto" className={classes(WRITTEN, !sections[key] && "text-muted")}>
                {sections[key] || t("creport_not_mentioned")}
              </dd>
            </div>
          ))}
        </dl>
      )}
    </div>
  );
}
