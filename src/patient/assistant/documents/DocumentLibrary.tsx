import { ArrowDownWideNarrow, ArrowUpNarrowWide, Lightbulb, ShieldCheck, X } from "lucide-react";
import type { PatientDocument } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { shownOf } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { SearchField } from "@/ui/fields/SearchField";
import { IconButton } from "@/ui/IconButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { Notice } from "@/ui/Notice";
import { ScreenHeader } from "@/ui/ScreenHeader";
import { DocumentCards } from "./DocumentCards";
import { DocumentKinds } from "./DocumentKinds";
import { type DocumentActions, DocumentTable } from "./DocumentTable";
import { DropZone } from "./DropZone";
import { type LibraryFilter, listEntries } from "./library";

interface DocumentLibraryProps extends DocumentActions {
  documents: Load<PatientDocument[]>;
  filter: LibraryFilter;
  onFilterChange: (change: Partial<LibraryFilter>) => void;
  /** Why the last files could not be read. */
  error?: string;
  onErrorClose: () => void;
  onFiles: (files: File[]) => void;
  onOpenCamera: () => void;
}

/** The patient's documents, and the ways to add one. */
export function DocumentLibrary({
  documents,
  filter,
  onFilterChange,
  error,
  onErrorClose,
  onFiles,
  onOpenCamera,
  ...actions
}: DocumentLibraryProps) {
  const { t } = useI18n();
  return (
    <div className="@container/library mx-auto flex w-full max-w-7xl flex-col gap-6 px-4 pt-5 pb-12 sm:px-6 lg:pt-8">
      <ScreenHeader
        title={t("patienttopnav_mis_documentos_medicos")}
        subtitle={t("documentanalyzer_sube_y_gestiona_tus_informes")}
        actions={
          <div className="hidden max-w-84 items-start gap-3 sm:flex">
            <ShieldCheck size={22} aria-hidden className="mt-0.5 shrink-0 text-success" />
            <div>
              <p className="text-sm font-semibold">{t("documentanalyzer_tu_informacion_esta_segura")}</p>
              <p className="text-xs text-muted">
                {t("documentanalyzer_tus_documentos_estan_protegidos_con")}
              </p>
            </div>
          </div>
        }
      />

      {error && <UploadError key={error} text={error} onClose={onErrorClose} />}

      {/* The side column stands where it leaves the table its room, whatever the size of the text. */}
      <div className="grid gap-5 @min-[76rem]/library:grid-cols-[minmax(0,1fr)_21rem]">
        <DropZone onFiles={onFiles} onOpenCamera={onOpenCamera} />
        <DocumentKinds value={filter.category} onChange={(category) => onFilterChange({ category })} />
        <DocumentList {...actions} documents={documents} filter={filter} onFilterChange={onFilterChange} />
        <Card className="flex items-start gap-3.5 self-start p-5">
          <Lightbulb size={22} aria-hidden className="mt-0.5 shrink-0 text-warning" />
          <div>
            <h2 className="text-sm font-bold">{t("documentanalyzer_consejo")}</h2>
            <p className="mt-1 text-sm text-muted">
              {t("documentanalyzer_manten_tus_documentos_organizados_y")}
            </p>
          </div>
        </Card>
      </div>
    </div>
  );
}

interface UploadErrorProps {
  text: string;
  onClose: () => void;
}

function UploadError({ text, onClose }: UploadErrorProps) {
  const { t } = useI18n();
  return (
    // The files may have been chosen from further down.
    <div ref={bringIntoView} className="scroll-my-2">
      <Notice
        tone="danger"
        close={<IconButton icon={X} label={t("close")} onClick={onClose} />}
        className="wrap-anywhere"
      >
        {text}
      </Notice>
    </div>
  );
}

type DocumentListProps = DocumentActions &
  Pick<DocumentLibraryProps, "documents" | "filter" | "onFilterChange">;

function DocumentList({ documents, filter, onFilterChange, ...actions }: DocumentListProps) {
  const { t } = useI18n();
  const { newestFirst } = filter;
  const stored = shownOf(documents);
  const entries = listEntries(stored ?? [], filter, t);

  return (
    <Card className="min-w-0">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-3 p-4 lg:px-6">
        <h2 className="text-lg font-bold">{t("patienttopnav_mis_documentos")}</h2>
        {stored && (
          <Badge tone="brand">
            {entries.length} {t("documentanalyzer_archivos")}
          </Badge>
        )}
        <div className="ms-auto flex w-full items-center gap-2 sm:w-auto">
          <SearchField
            value={filter.search}
            onChange={(search) => onFilterChange({ search })}
            label={t("documentanalyzer_buscar_documento_fecha_o_tipo")}
            className="min-w-0 flex-1 sm:w-96"
          />
          <IconButton
            variant="outlined"
            icon={newestFirst ? ArrowDownWideNarrow : ArrowUpNarrowWide}
            label={t(
              newestFirst
                ? "documentanalyzer_mas_recientes_primero"
                : "documentanalyzer_mas_antiguos_primero",
            )}
            onClick={() => onFilterChange({ newestFirst: !newestFirst })}
          />
        </div>
      </div>

      {documents.status === "failed" && !stored && <LoadFailed onRetry={documents.reload} />}
      {stored && (
        <>
          <div className="hidden lg:block">
            <DocumentTable
              {...actions}
              entries={entries}
              emptyText={t(
                stored.length === 0
                  ? "documentanalyzer_no_documents_yet"
                  : "documentanalyzer_no_se_encontraron_documentos_con",
              )}
            />
          </div>
          <div className="border-t border-line lg:hidden">
            <DocumentCards {...actions} entries={entries} />
          </div>
        </>
      )}
    </Card>
  );
}
