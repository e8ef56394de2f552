/*
 * Shows the accounting screen: a tab bar, the content of one tab, and two forms that open over any
 * tab. One load of movements feeds the dashboard, the movements and expenses tabs and the movement
 * form, while the invoices list is given only the backend access. The panel owns the tab, month,
 * currency and open form, and children change them through callbacks. A movement or invoice
 * created in a form isn't added to state here; it is announced by the name of its book.
 */
import { ArrowLeftRight, FileText, LayoutDashboard, Minus, Plus, ReceiptText } from "lucide-react";
import { type ReactNode, useMemo, useState } from "react";
import { localToday } from "@/core/dates";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { failureText } from "@/session/failureText";
import { isAwaited, shownOf } from "@/session/useLoad";
import { BackButton } from "@/ui/BackButton";
import { Button } from "@/ui/Button";
import { LinkButton } from "@/ui/LinkButton";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { Tabs } from "@/ui/Tabs";
import { AccountingExport } from "./accounting/AccountingExport";
import { listMovements } from "./accounting/api";
import { BookHeader } from "./accounting/BookHeader";
import { ExpensesList } from "./accounting/ExpensesList";
import { MovementsTable } from "./accounting/MovementsTable";
import type { AccountingMovement } from "./accounting/movements";
import { RefreshButton } from "./accounting/RefreshButton";
import { announceChange, useBooks, useBooksCurrency } from "./accounting/useBooks";
import { AccountingDashboard } from "./dashboard/AccountingDashboard";
import { InvoiceForm } from "./invoices/InvoiceForm";
import { InvoicesList } from "./invoices/InvoicesList";
import { MovementForm } from "./movementForm/MovementForm";

type Tab = "dashboard" | "movements" | "expenses" | "invoices";

/**
 * Everything in the props besides onBack is gathered into access and handed on to the load and to
 * the children that need the backend.
 */
interface AccountingPanelProps extends BackendAccess {
  onBack: () => void;
}

/** The practice's books. Everything but the invoices is seen in one currency at a time. */
export function AccountingPanel({ onBack, ...access }: AccountingPanelProps) {
  const { t, language } = useI18n();
  const books = useBooks(access, "movements", listMovements, language);
  const [tab, setTab] = useState<Tab>("dashboard");
  // Cutting the last three characters turns a day written YYYY-MM-DD into YYYY-MM. The initializer
  // runs on the first render only, so the month then changes only through the dashboard.
  const [month, setMonth] = useState(() => localToday().slice(0, -3));
  const [currency, setCurrency] = useBooksCurrency();
  // Undefined means the movement form is closed; a value opens it with that type preselected.
  const [newType, setNewType] = useState<"income" | "expense">();
  // The wrapping object keeps three cases apart: undefined is a closed form, { movement: null } a
  // new invoice tied to no movement, and { movement } an invoice for that row. With a bare null,
  // the truthiness check that mounts the form could not tell a blank invoice from a closed one.
  const [invoicing, setInvoicing] = useState<{ movement: AccountingMovement | null }>();

  // The movements are reloaded directly, but the panel holds no handle on the invoices, so it can
  // only announce a change to them. Retry and the movements table call books.reload alone and
  // leave the invoices as they are.
  const refresh = () => {
    books.reload();
    announceChange("invoices");
  };

  const loaded = shownOf(books);
  const loading = isAwaited(books);
  // Memoized so that a render that changes neither the books nor the currency, such as a switch of
  // tab, passes on the same array. Before the books arrive it is empty, so the tab's count reads
  // 0. With three movements loaded, two of them in the chosen currency, the count is 2.
  const movements = useMemo(
    () => loaded?.filter((one) => one.currency === currency) ?? [],
    [loaded, currency],
  );
  const inCurrency = { currency, onCurrencyChange: setCurrency };

  // All four elements are created on each render, but only tabs[tab] goes into the tree, so
  // leaving a tab unmounts it and drops its local state. What has to outlast a switch, like the
  // month and the currency, therefore lives in the panel. The Record type demands an entry here
  // for any name added to Tab.
  const tabs: Record<Tab, ReactNode> = {
    dashboard: (
      <AccountingDashboard
        {...inCurrency}
        movements={movements}
        month={month}
        onMonthChange={setMonth}
        onNew={setNewType}
        onTab={setTab}
      />
    ),
    movements: (
      <>
        <BookHeader {...inCurrency} title={t("acc_movements_title")} />
        <MovementsTable
          {...access}
          movements={movements}
          loading={loading}
          onRefresh={books.reload}
          onInvoice={(movement) => setInvoicing({ movement })}
        />
      </>
    ),
    expenses: (
      <>
        <BookHeader {...inCurrency} title={t("acc_expenses_title")} />
        <ExpensesList {...access} movements={movements} currency={currency} />
      </>
    ),
    invoices: <InvoicesList {...access} onNew={() => setInvoicing({ movement: null })} />,
  };

  // The invoices tab doesn't wait for the movements, so it works even when their load has failed.
  // The forms sit outside the tabs and mount only while open, so each opening starts afresh. The
  // movement form gets the whole loaded book rather than the list for one currency, and a new
  // movement is announced with its own currency, which may differ from the default offered.
  return (
    <main className="mx-auto flex w-full max-w-7xl flex-col gap-4 px-4 pt-4 pb-20 sm:px-6 lg:pt-6">
      <div className="flex flex-wrap items-center justify-between gap-3">
        <div className="flex max-w-full items-center gap-3">
          <BackButton iconOnly onClick={onBack} className="lg:hidden" />
          <Tabs<Tab>
            label={t("acc_title")}
            value={tab}
            onChange={setTab}
            tabs={[
              { value: "dashboard", label: t("acc_tab_dashboard"), icon: LayoutDashboard },
              {
                value: "movements",
                label: t("acc_tab_movements"),
                icon: ArrowLeftRight,
                count: movements.length,
              },
              { value: "expenses", label: t("acc_tab_expenses"), icon: ReceiptText },
              { value: "invoices", label: t("inv_tab"), icon: FileText },
            ]}
            className="-m-1 min-w-0"
          />
        </div>
        <div className="flex flex-wrap items-center gap-2 max-sm:w-full">
          <AccountingExport {...access} />
          <RefreshButton loading={loading} onClick={refresh} />
          <div className="flex flex-wrap gap-2 *:flex-auto max-sm:w-full">
            <Button variant="danger" size="sm" icon={Minus} onClick={() => setNewType("expense")}>
              {t("acc_add_expense")}
            </Button>
            <Button size="sm" icon={Plus} onClick={() => setNewType("income")}>
              {t("acc_new_movement")}
            </Button>
          </div>
        </div>
      </div>
      {books.status === "failed" && (
        <Notice tone="danger" action={<LinkButton onClick={books.reload}>{t("acc_retry")}</LinkButton>}>
          {failureText(books.error, t, "acc_error_load")}
        </Notice>
      )}
      {/* Books that have not arrived must not read as empty ones. */}
      {loaded || tab === "invoices" ? (
        tabs[tab]
      ) : (
        <>
          <h1 className="sr-only">{t("acc_title")}</h1>
          {loading && <LoadingState label={t("acc_loading")} />}
        </>
      )}
      {invoicing && (
        <InvoiceForm
          {...access}
          movement={invoicing.movement}
          defaultCurrency={currency}
          onClose={() => setInvoicing(undefined)}
          onCreated={() => announceChange("invoices")}
        />
      )}
      {newType && (
        <MovementForm
          {...access}
          defaultType={newType}
          defaultCurrency={currency}
          book={loaded}
          onClose={() => setNewType(undefined)}
          onCreated={(movement) => announceChange("movements", movement.currency)}
        />
      )}
    </main>
  );
}
