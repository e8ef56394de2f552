import { Download, Ellipsis, Eye, MessageCircleQuestion, Trash2 } from "lucide-react";
import type { PatientDocument } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { IconButton } from "@/ui/IconButton";
import { ActionMenu, type MenuAction } from "@/ui/layers/ActionMenu";
import { DocumentIcon } from "./DocumentIcon";
import { DocumentCategories, type LibraryEntry } from "./library";

export interface DocumentActions {
  onOpen: (document: PatientDocument) => void;
  onAsk: (document: PatientDocument) => void;
  /** Left out where nothing may be deleted. */
  onDelete?: (document: PatientDocument) => void;
}

interface DocumentTableProps extends DocumentActions {
  entries: LibraryEntry[];
  /** Stands in the table when there is no entry. */
  emptyText: string;
}

const columns = [
  "documentanalyzer_nombre_del_archivo",
  "documentanalyzer_tipo",
  "col_date",
  "documentanalyzer_tamano",
  "col_status",
  "documentanalyzer_acciones",
] as const;

/** The list on wide screens. */
export function DocumentTable({ entries, emptyText, ...actions }: DocumentTableProps) {
  const { t } = useI18n();
  return (
    <table className="w-full text-start text-sm">
      <thead>
        <tr className="border-y border-line bg-sunken/60 text-xs text-muted">
          {columns.map((column) => (
            <th
              key={column}
              scope="col"
              className="px-1.5 py-2.5 text-start font-semibold first:ps-6 last:pe-6 @min-[54rem]/library:px-3"
            >
              {t(column)}
            </th>
          ))}
        </tr>
      </thead>
      <tbody className="divide-y divide-line">
        {entries.map((entry) => (
          <DocumentRow key={entry.document.id} {...actions} entry={entry} />
        ))}
        {entries.length === 0 && (
          <tr>
            <td colSpan={columns.length} className="px-6 py-14 text-center text-muted">
              {emptyText}
            </td>
          </tr>
        )}
      </tbody>
    </table>
  );
}

interface DocumentRowProps extends DocumentActions {
  entry: LibraryEntry;
}

function DocumentRow({ entry, onOpen, onAsk, onDelete }: DocumentRowProps) {
  const { t, locale } = useI18n();
  const { document, category, title, subtitle, date } = entry;
  const { badge, hue } = DocumentCategories[category];
  const open = () => onOpen(document);

  const menu: MenuAction[] = [
    { label: t("documentanalyzer_ver_analisis"), icon: Eye, run: open },
    { label: t("documentanalyzer_descargar_pdf"), icon: Download, run: open },
    {
      label: t("documentanalyzer_preguntar_a_telau"),
      icon: MessageCircleQuestion,
      run: () => onAsk(document),
    },
  ];
  if (onDelete) {
    menu.push({
      label: t("documentanalyzer_delete_document"),
      icon: Trash2,
      run: () => onDelete(document),
      danger: true,
    });
  }

  return (
    <tr onClick={open} className="cursor-pointer transition-colors hover:bg-sunken/50">
      <td className="py-3 ps-6 pe-1.5 @min-[54rem]/library:pe-3">
        <div className="flex items-center gap-3.5">
          <DocumentIcon {...entry} />
          <div className="min-w-0">
            {/* The keyboard's way to the row: its press goes on to it. */}
            <button type="button" className="text-start font-semibold wrap-anywhere">
              {title}
            </button>
            <p className="text-xs text-muted">{subtitle || t("documentanalyzer_documento_clinico")}</p>
          </div>
        </div>
      </td>
      <td className="px-1.5 py-3 @min-[54rem]/library:px-3">
        <Badge hue={hue} className="whitespace-nowrap">
          {t(badge)}
        </Badge>
      </td>
      <td className="px-1.5 py-3 @min-[54rem]/library:px-3 whitespace-nowrap">
        {date ? shortDate(date, locale) : "—"}
      </td>
      <td className="px-1.5 py-3 @min-[54rem]/library:px-3 whitespace-nowrap text-muted">
        <bdi>{document.file_size_label || "—"}</bdi>
      </td>
      <td className="px-1.5 py-3 @min-[54rem]/library:px-3">
        <Badge tone="success">{t("analyzed")}</Badge>
      </td>
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: keeps presses on the buttons from the row */}
      <td
        onClick={(event) => event.stopPropagation()}
        className="cursor-default py-3 ps-1.5 pe-6 @min-[54rem]/library:ps-3"
      >
        <div className="flex items-center">
          <IconButton
            icon={Eye}
            label={t("documentanalyzer_ver_analisis_clinico")}
            onClick={open}
            className="size-11"
          />
          <IconButton
            icon={Download}
            label={t("documentanalyzer_descargar_informe")}
            onClick={open}
            className="size-11"
          />
          <ActionMenu
            actions={menu}
            button={(opener) => (
              <IconButton
                {...opener}
                icon={Ellipsis}
                label={t("patienttopnav_more_options")}
                className="size-11"
              />
            )}
          />
        </div>
      </td>
    </tr>
  );
}

export const shortDate = (date: Date, locale: string) =>
  date.toLocaleDateString(locale, { day: "2-digit", month: "short", year: "numeric" });
