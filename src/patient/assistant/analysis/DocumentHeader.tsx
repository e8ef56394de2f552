/*
 * Heads the view of an analysed document with an icon, a heading and one line of detail. For
 * title, day and doctor the value inside doc_meta comes first, and the field of the analysis
 * itself stands in when that one is missing or empty.
 */
import { FileText, Image } from "lucide-react";
import { isCalendarDate, parseDocDate } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { IconTile } from "@/ui/IconTile";
import type { ShownAnalysis } from "../documents/shownAnalysis";

/** Which document this is: its own title, day and doctor. */
export function DocumentHeader({ analysis }: { analysis: ShownAnalysis }) {
  const { t, locale } = useI18n();
  const { doc_meta, titulo, filename, fecha_documento, medico, is_image } = analysis;
  // With || an empty string falls through to the other date as well, which ?? would keep.
  const date = doc_meta?.fecha_documento || fecha_documento;
  // A date that is missing or fails isCalendarDate leaves a falsy entry. The filter drops it, so
  // no separator stands alone, and with no entries left the line names the kind of document
  // instead.
  const details = [
    date && isCalendarDate(date) && parseDocDate(date).toLocaleDateString(locale, { dateStyle: "long" }),
    doc_meta?.medico || medico,
  ].filter(Boolean);
  return (
    <div className="flex items-start gap-4 px-1 sm:items-center">
      <IconTile icon={is_image ? Image : FileText} size="lg" />
      <div className="min-w-0">
        <h1 className="text-xl font-bold tracking-tight text-balance wrap-anywhere sm:text-2xl">
          {doc_meta?.titulo || titulo || filename}
        </h1>
        <p className="mt-1 text-sm text-muted">
          {details.join(" · ") ||
            t(
              is_image
                ? "documentanalyzer_estudio_de_imagen_radiografia"
                : "documentanalyzer_informe_medico_digitalizado",
            )}
        </p>
      </div>
    </div>
  );
}
