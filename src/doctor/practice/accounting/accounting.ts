import { saveFile } from "@/core/files";
import { formOf } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import {
  type BackendAccess,
  listOf,
  ownAccess,
  RequestError,
  type RequestOptions,
  request,
  requestFile,
  requestJson,
} from "@/core/request";
import type { AccountingMovement, MovementAttachment, MovementDraft } from "./movements";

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

/** What the backend could read on a receipt. */
export interface ReceiptScan {
  type?: string;
  amount?: number;
  currency?: string;
  /** Such as "2026-03-09". */
  date?: string;
  description?: string;
  category?: string;
  supplier_name?: string;
  payment_method?: string;
  reference?: string;
}

/** Asks the practice's books. The message of a failure is the backend's own words, or empty. */
const inBooks =
  <T>(ask: (access: BackendAccess, path: string, options?: RequestOptions) => Promise<T>) =>
  async (access: BackendAccess, path: string, options?: RequestOptions) => {
    try {
      return await ask(access, `/api/accounting${path}`, options);
    } catch (error) {
      if (error instanceof RequestError) error.message = error.detail ?? "";
      throw error;
    }
  };

export const accountingApi = inBooks(request);
export const accountingFile = inBooks(requestFile);
export const accountingJson = <T>(access: BackendAccess, path: string, options?: RequestOptions) =>
  inBooks(requestJson<T>)(access, path, options);

export async function listMovements(access: BackendAccess): Promise<AccountingMovement[]> {
  const answer = await accountingJson<unknown>(access, "/movements", {
    query: { limit: 1000 },
  });
  return Array.isArray(answer) ? answer : [];
}

export const createMovement = (access: BackendAccess, movement: MovementDraft) =>
  accountingJson<AccountingMovement>(access, "/movements", {
    method: "POST",
    json: movement,
  });

export async function deleteMovement(access: BackendAccess, id: AccountingMovement["id"]): Promise<void> {
  await accountingApi(access, "/movements/:id", { method: "DELETE", params: { id } });
}

export const uploadMovementAttachment = (access: BackendAccess, id: AccountingMovement["id"], file: File) =>
  accountingJson<unknown>(access, "/movements/:id/attachments", {
    method: "POST",
    params: { id },
    body: formOf({ file }),
  });

/** The movement, then its receipt. Without the receipt it is in the books all the same. */
export async function saveMovement(access: BackendAccess, draft: MovementDraft, receipt: File | undefined) {
  const movement = await createMovement(access, draft);
  const [upload] = await Promise.allSettled([
    receipt && uploadMovementAttachment(access, movement.id, receipt),
  ]);
  return { movement, receiptLost: upload.status === "rejected" };
}

export const scanReceipt = (access: BackendAccess, file: File) =>
  accountingJson<ReceiptScan | undefined>(ownAccess(access), "/scan", {
    method: "POST",
    body: formOf({ file }),
  });

/** Both days belong to the period. */
export async function downloadSpreadsheet(access: BackendAccess, { from, to }: { from: string; to: string }) {
  const file = await accountingFile(access, "/export.xlsx", { query: { date_from: from, date_to: to } });
  saveFile(file, `contabilidad_${from}_${to}.xlsx`);
}

export const getInvoiceProfile = (access: BackendAccess) =>
  accountingJson<InvoiceProfile>(access, "/invoice-profile");

export const listInvoices = async (access: BackendAccess) =>
  listOf(await accountingJson<Invoice[]>(access, "/invoices"));

export const createInvoice = (access: BackendAccess, invoice: InvoiceDraft) =>
  accountingJson<Invoice>(access, "/invoices", { method: "POST", json: invoice });

/** What a window may show. Anything else could run as a page of this site, and is saved instead. */
const SHOWN = /^(application\/pdf|image\/(png|jpeg|gif|webp|bmp|avif))(;|$)/i;

export async function openAttachment(access: BackendAccess, attachment: MovementAttachment): Promise<void> {
  // Opened within the press: after the request the browser would block it.
  const opened = window.open("", "_blank");
  if (opened) opened.opener = null;
  try {
    const file = await accountingFile(access, "/attachments/:id", { params: { id: attachment.id } });
    if (!SHOWN.test(file.type)) {
      opened?.close();
      saveFile(file, attachment.file_name);
      return;
    }
    const address = URL.createObjectURL(file);
    (opened ?? window).location.href = address;
    setTimeout(() => URL.revokeObjectURL(address), 60_000);
  } catch (error) {
    opened?.close();
    throw error;
  }
}

export const invoiceFileName = (number: string) => `Factura_${number.replace(/[^A-Za-z0-9_-]/g, "_")}.pdf`;

export async function downloadInvoicePdf(access: BackendAccess, invoice: Invoice): Promise<void> {
  const file = await accountingFile(access, "/invoices/:id/pdf", { params: { id: invoice.id } });
  saveFile(file, invoiceFileName(invoice.invoice_number));
}
