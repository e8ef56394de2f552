import { CircleCheck, Clock, Download, FileText, Plus } from "lucide-react";
import { formatDocDate } from "@/core/dates";
import { formatMoney } from "@/core/money";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { IconButton } from "@/ui/IconButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { ScreenHeader } from "@/ui/ScreenHeader";
import { Ledger, type LedgerColumn } from "../accounting/Ledger";
import { useBooks } from "../accounting/useBooks";
import { downloadInvoicePdf, type Invoice, listInvoices } from "./api";

interface InvoicesListProps extends BackendAccess {
  onNew: () => void;
}

/** The invoices that were issued, each with its PDF. */
export function InvoicesList({ onNew, ...access }: InvoicesListProps) {
  const { t, locale } = useI18n();
  const invoices = useBooks(access, "invoices", listInvoices);
  const download = useAction(access, downloadInvoicePdf, {
    failure: { otherwise: "inv_error_pdf", detail: "ignored" },
    repeat: "parallel",
  });

  const columns: LedgerColumn<Invoice>[] = [
    {
      heading: t("inv_number"),
      className: "max-sm:wrap-anywhere sm:whitespace-nowrap",
      cell: ({ invoice_number }) => <bdi className="font-bold">{invoice_number}</bdi>,
    },
    {
      heading: t("inv_recipient"),
      className: "w-full truncate max-sm:-order-1 sm:max-w-0",
      cell: ({ recipient_name }) => <bdi title={recipient_name}>{recipient_name}</bdi>,
    },
    {
      heading: t("inv_date"),
      className: "whitespace-nowrap text-muted max-sm:hidden",
      cell: ({ issue_date }) => formatDocDate(issue_date, locale),
    },
    {
      heading: t("inv_total"),
      className: "ms-auto text-end! whitespace-nowrap",
      cell: ({ total_amount, currency }) => (
        <bdi className="font-semibold tabular-nums">{formatMoney(total_amount, currency, locale)}</bdi>
      ),
    },
    {
      heading: t("inv_status"),
      className: "whitespace-nowrap max-md:hidden",
      cell: ({ payment_status }) =>
        payment_status === "paid" ? (
          <Badge hue="green" icon={CircleCheck}>
            {t("inv_status_paid")}
          </Badge>
        ) : (
          <Badge hue="amber" icon={Clock}>
            {t("inv_status_pending")}
          </Badge>
        ),
    },
    {
      heading: t("acc_actions"),
      headingHidden: true,
      cell: (invoice) => (
        <IconButton
          icon={Download}
          label={t("inv_download")}
          loading={download.pending.some(([{ id }]) => id === invoice.id)}
          onClick={() => download.run(invoice)}
        />
      ),
    },
  ];

  return (
    <>
      <ScreenHeader
        title={t("inv_list_title")}
        actions={
          <Button variant="soft" icon={Plus} onClick={onNew}>
            {t("inv_new")}
          </Button>
        }
      />
      <Card className="px-4 py-1 sm:p-5">
        {invoices.status === "loading" && <LoadingState />}
        {invoices.status === "failed" && (
          <LoadFailed message={t("inv_error_list")} onRetry={invoices.reload} />
        )}
        {invoices.status === "ready" &&
          (invoices.data.length === 0 ? (
            <EmptyState icon={FileText} title={t("inv_empty")} text={t("inv_empty_sub")} />
          ) : (
            <Ledger label={t("inv_list_title")} columns={columns} rows={invoices.data} />
          ))}
      </Card>
    </>
  );
}
