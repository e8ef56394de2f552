import { saveFile } from "@/core/files";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf } from "@/core/request";
import { accountingFile, accountingJson } from "../accounting/api";
import type { AccountingMovement } from "../accounting/movements";

export interface InvoiceParty {
  name: string;
  nif: string;
  address: string;
  email: string;
  phone: string;
}

export const emptyInvoiceParty: InvoiceParty = { name: "", nif: "", address: "", email: "", phone: "" };

/** Who issues the invoices, and the number of the next one. */
export interface InvoiceProfile {
  next_number?: string;
  issuer?: Partial<InvoiceParty>;
}

export interface Invoice {
  id: RecordId;
  invoice_number: string;
  recipient_name?: string;
  /** Such as "2026-03-09". */
  issue_date?: string;
  total_amount?: number;
  currency?: string;
  payment_status?: string;
}

/** An invoice as it is sent. It has no totals: the backend reckons its own. */
export interface InvoiceDraft {
  invoice_number: string;
  issue_date: string;
  currency: string;
  issuer: InvoiceParty;
  recipient: InvoiceParty;
  /** The price as it was typed. */
  items: { description: string; quantity: number; unit_price: string }[];
  tax_rate: number;
  retention_rate: number;
  payment_method: string;
  payment_status: "paid" | "pending";
  notes: string;
  movement_id: AccountingMovement["id"] | null;
}

export const getInvoiceProfile = (access: BackendAccess) =>
  accountingJson<InvoiceProfile>(access, "/invoice-profile");

export const listInvoices = async (access: BackendAccess) =>
  listOf(await accountingJson<Invoice[]>(access, "/invoices"));

export const createInvoice = (access: BackendAccess, invoice: InvoiceDraft) =>
  accountingJson<Invoice>(access, "/invoices", { method: "POST", json: invoice });

export const invoiceFileName = (number: string) => `Factura_${number.replace(/[^A-Za-z0-9_-]/g, "_")}.pdf`;

export async function downloadInvoicePdf(access: BackendAccess, invoice: Invoice): Promise<void> {
  const file = await accountingFile(access, "/invoices/:id/pdf", { params: { id: invoice.id } });
  saveFile(file, invoiceFileName(invoice.invoice_number));
}
