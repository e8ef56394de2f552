import { Download, FileText, FileUp, TriangleAlert } from "lucide-react";
import { memo, useRef } from "react";
import { safeWebAddress } from "@/core/addresses";
import { DEVICE_LOCALE, parseServerTime } from "@/core/dates";
import { itemTexts } from "@/health/documents";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { FilePicker } from "@/ui/fields/FilePicker";
import { NotLoaded } from "@/ui/NotLoaded";
import { TitledCard } from "@/ui/TitledCard";
import { Markdown } from "@/ui/text/Markdown";
import { type ClinicalDocument, findingsOf, type PatientRecord } from "./patientRecord";

interface PatientDocumentsProps {
  record: PatientRecord;
  apiUrl: string;
  /** The document that a mention of it has led to. */
  pointedAt?: string;
  isAdding: boolean;
  onAdd: (files: File[]) => void;
  onReload: () => void;
}

export function PatientDocuments({
  record,
  apiUrl,
  pointedAt,
  isAdding,
  onAdd,
  onReload,
}: PatientDocumentsProps) {
  const { t } = useI18n();
  const picker = useRef<HTMLInputElement>(null);
  return (
    <TitledCard
      icon={FileText}
      title={t("doctordashboard_estudios_analiticas_y_documentos_cli")}
      end={
        <Button
          size="sm"
          variant="soft"
          icon={FileUp}
          loading={isAdding}
          title={t("doctordashboard_adjuntar_cualquier_archivo_clinico_i")}
          onClick={() => picker.current?.click()}
        >
          {t(isAdding ? "doctordashboard_procesando_con_ia" : "doctordashboard_adjuntar_estudios")}
        </Button>
      }
    >
      <FilePicker ref={picker} onPick={onAdd} />
      {record.documentsUnknown && <NotLoaded onRetry={onReload} />}
      {record.documents.length === 0 && !record.documentsUnknown && (
        <p className="text-sm text-muted">{t("no_documents_attached")}</p>
      )}
      <ul className="space-y-3 empty:hidden">
        {record.documents.map((document) => (
          <PatientDocumentCard
            key={document.id}
            document={document}
            apiUrl={apiUrl}
            isPointedAt={String(document.id) === pointedAt}
          />
        ))}
      </ul>
    </TitledCard>
  );
}

interface PatientDocumentCardProps {
  document: ClinicalDocument;
  apiUrl: string;
  isPointedAt: boolean;
}

/** Not drawn anew with every letter typed to the copilot: a record may hold a hundred of them. */
const PatientDocumentCard = memo(function PatientDocumentCard({
  document,
  apiUrl,
  isPointedAt,
}: PatientDocumentCardProps) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  const { id, original_filename, document_type = "", uploaded_at, download_url, parsed_insights } = document;
  const summary = parsed_insights?.resumen;
  const terms = itemTexts(parsed_insights?.diagnosticos);
  const findings = findingsOf(document);
  const address = safeWebAddress(download_url, apiUrl);
  return (
    <li
      id={`doc-card-${id}`}
      className={classes(
        "rounded-lg border border-line p-4 transition-shadow",
        isPointedAt && "ring-2 ring-brand",
      )}
    >
      <div className="flex items-start gap-2">
        <div className="min-w-0 flex-1">
          <p title={original_filename} className="text-sm font-bold wrap-anywhere">
            {original_filename}
          </p>
          <p className="text-xs text-muted">
            {translate(document_type.replace("_", " "))} •{" "}
            {parseServerTime(uploaded_at)?.toLocaleDateString(DEVICE_LOCALE) ?? "--"}
          </p>
        </div>
        {address && (
          <a
            href={address}
            target="_blank"
            rel="noopener noreferrer"
            title={t("doctordashboard_descargar_documento")}
            aria-label={`${t("doctordashboard_descargar_documento")}: ${original_filename}`}
            className="-me-2 -mt-2 inline-flex size-12 shrink-0 items-center justify-center rounded-full text-brand transition-colors hover:bg-sunken"
          >
            <Download size={20} aria-hidden />
          </a>
        )}
      </div>
      {findings.length > 0 && (
        <div className="mt-3">
          <p className="text-xs font-semibold text-warning">{t("dda_out_of_range")}</p>
          <ul className="mt-1.5 flex flex-wrap gap-2">
            {findings.map((finding, place) => (
              <li
                key={place}
                className="flex items-center gap-1.5 rounded-md border border-warning-line bg-warning-soft px-2.5 py-1 text-sm font-semibold text-warning"
              >
                <TriangleAlert size={14} aria-hidden className="shrink-0" />
                <bdi>{translate(finding)}</bdi>
              </li>
            ))}
          </ul>
        </div>
      )}
      {terms.length > 0 && (
        <div className="mt-3">
          <p className="text-xs font-semibold text-muted">{t("dda_terms")}</p>
          <ul className="mt-1.5 flex flex-wrap gap-2">
            {terms.map((term, place) => (
              <li key={place} className="rounded-md bg-sunken px-2.5 py-1 text-sm">
                <bdi>{translate(term)}</bdi>
              </li>
            ))}
          </ul>
        </div>
      )}
      {summary && <Markdown text={translate(summary)} className="mt-3 text-sm" />}
    </li>
  );
});
