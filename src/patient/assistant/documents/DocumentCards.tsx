import { ChevronRight, Trash2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { IconButton } from "@/ui/IconButton";
import { DocumentIcon } from "./DocumentIcon";
import { type DocumentActions, shortDate } from "./DocumentTable";
import type { LibraryEntry } from "./library";

interface DocumentCardsProps extends Omit<DocumentActions, "onAsk"> {
  entries: LibraryEntry[];
}

/** The list on narrow screens. */
export function DocumentCards({ entries, onOpen, onDelete }: DocumentCardsProps) {
  const { t, locale } = useI18n();
  return (
    <ul className="divide-y divide-line">
      {entries.map((entry) => {
        const { document, title, date } = entry;
        const details = [date ? shortDate(date, locale) : "—", document.medico, document.file_size_label];
        return (
          <li key={document.id} className="flex items-center gap-1 pe-2">
            <button
              type="button"
              onClick={() => onOpen(document)}
              className="flex min-w-0 flex-1 items-center gap-3.5 py-4 ps-4 text-start"
            >
              <DocumentIcon {...entry} />
              <span className="min-w-0 flex-1">
                <span className="block text-sm font-semibold wrap-anywhere">{title}</span>
                <span className="mt-0.5 mb-2 block text-xs text-muted">
                  {details.filter(Boolean).join(" · ")}
                </span>
                <Badge tone="success">{t("analyzed")}</Badge>
              </span>
              <ChevronRight
                size={20}
                aria-hidden
                className="shrink-0 text-faint @max-[20rem]/library:hidden rtl:-scale-x-100"
              />
            </button>
            {onDelete && (
              <IconButton
                icon={Trash2}
                label={t("documentanalyzer_delete_document")}
                onClick={() => onDelete(document)}
              />
            )}
          </li>
        );
      })}
    </ul>
  );
}
