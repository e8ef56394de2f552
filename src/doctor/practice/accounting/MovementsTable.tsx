/*
 * Filters the movements by type and search text, cuts the matches into pages and shows one page
 * through MovementRows. The movements belong to the caller: after a deletion this code changes no
 * list itself but announces the change. A delete button first puts its movement in `deleting`,
 * which opens the dialog, and only the confirmation there sends the request.
 */
import { ArrowLeftRight, ChevronLeft, ChevronRight } from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { EmptyState } from "@/ui/EmptyState";
import { SearchField } from "@/ui/fields/SearchField";
import { SelectField } from "@/ui/fields/SelectField";
import { IconButton } from "@/ui/IconButton";
import { LoadingState } from "@/ui/LoadingState";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { TitledCard } from "@/ui/TitledCard";
import { deleteMovement } from "./api";
import { MovementRows } from "./MovementRows";
import { type AccountingMovement, MovementsPageSize, MovementTypes, mentions, optionsOf } from "./movements";
import { RefreshButton } from "./RefreshButton";
import { announceChange } from "./useBooks";

interface MovementsTableProps extends BackendAccess {
  movements: readonly AccountingMovement[];
  /**
   * Replaces the table only while there are no movements at all; during a later refresh the rows
   * stay and the refresh button shows the progress.
   */
  loading: boolean;
  onRefresh: () => void;
  onInvoice?: (movement: AccountingMovement) => void;
}

/** The whole book, page by page, in the order in which it came. */
export function MovementsTable({ movements, loading, onRefresh, onInvoice, ...access }: MovementsTableProps) {
  const { t } = useI18n();
  // Search, type and page sit in one object so that a new search or type goes back to page 0 in
  // the same update. The page counts from 0 and is the one asked for, which may lie beyond the
  // last.
  const [filter, setFilter] = useState({ search: "", type: "all", page: 0 });
  // The movement that the dialog asks about; the dialog is drawn only while this is set.
  const [deleting, setDeleting] = useState<AccountingMovement>();
  // Deletions may overlap. That is why the dialog looks for its own movement's id among the
  // pending calls: one still running for another movement doesn't make it busy.
  const remove = useAction(access, deleteMovement, {
    failure: "acc_error_save",
    repeat: "parallel",
    success: "acc_deleted",
    // The rows come from the caller's movements, so without this announcement nothing here would
    // ask for the deleted one to vanish.
    reload: () => announceChange("movements"),
  });

  // Filtering keeps the order of the movements given. The search covers the supplier too, although
  // the table has no column for it.
  const matching = movements.filter(
    ({ type, description, external_reference, supplier_name }) =>
      (filter.type === "all" || type === filter.type) &&
      mentions(filter.search, description, external_reference, supplier_name),
  );
  // With a page size of 20, say, 45 matches make 3 pages, and no matches make 0.
  const pages = Math.ceil(matching.length / MovementsPageSize);
  // Keeps the page within the matches when they shrink. If page 2 was open and its only row is
  // deleted, `pages` falls to 2 and page 1 is shown. With no matches, the inner Math.max turns -1
  // into 0.
  const page = Math.min(filter.page, Math.max(0, pages - 1));
  const rows = matching.slice(page * MovementsPageSize, (page + 1) * MovementsPageSize);
  // Steps from the page on view, not from filter.page: if 5 was asked for but 1 is shown, going
  // back leads to 0 rather than 4. It checks no bounds itself; the buttons are disabled on the
  // first and last page.
  const turn = (step: number) => setFilter({ ...filter, page: page + step });

  return (
    <TitledCard
      title={t("acc_tab_movements")}
      end={
        <div className="flex flex-wrap items-center gap-2 max-md:w-full">
          <SearchField
            label={t("acc_search")}
            value={filter.search}
            onChange={(search) => setFilter({ ...filter, search, page: 0 })}
            className="flex-auto max-sm:w-full"
          />
          <SelectField
            label={t("acc_type")}
            labelHidden
            value={filter.type}
            onChange={(type) => setFilter({ ...filter, type, page: 0 })}
            options={[{ value: "all", label: t("acc_all_types") }, ...optionsOf(t, MovementTypes)]}
            className="max-sm:flex-1"
          />
          <RefreshButton loading={loading} onClick={onRefresh} />
        </div>
      }
    >
      {rows.length > 0 ? (
        <MovementRows access={access} rows={rows} onInvoice={onInvoice} onDelete={setDeleting} />
      ) : loading && movements.length === 0 ? (
        <LoadingState label={t("acc_loading")} />
      ) : (
        <EmptyState icon={ArrowLeftRight} title={t("acc_none_found")} text={t("acc_none_found_sub")} />
      )}
      {pages > 1 && (
        <div className="flex items-center gap-1 border-t border-line pt-3">
          <p aria-live="polite" className="flex-1 text-xs text-muted">
            {t("acc_pagination", { n: matching.length, page: page + 1, pages })}
          </p>
          <IconButton
            icon={ChevronLeft}
            mirrored
            label={t("acc_prev")}
            disabled={page === 0}
            onClick={() => turn(-1)}
          />
          <IconButton
            icon={ChevronRight}
            mirrored
            label={t("acc_next")}
            disabled={page === pages - 1}
            onClick={() => turn(1)}
          />
        </div>
      )}
      {deleting && (
        <ConfirmDialog
          danger
          title={t("acc_delete")}
          text={t("acc_delete_confirm", { name: deleting.description ?? "" })}
          confirmLabel={t("acc_delete")}
          busy={remove.pending.some(([id]) => id === deleting.id)}
          onConfirm={() => remove.run(deleting.id)}
          onCancel={() => setDeleting(undefined)}
        />
      )}
    </TitledCard>
  );
}
