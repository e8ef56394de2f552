import { saveFile } from "@/core/files";
import { type BackendAccess, type RequestOptions, request } from "@/core/request";
import type { AccountingMovement, MovementAttachment } from "./movements";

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
  next_number: string;
  issuer: InvoiceParty;
}

export interface Invoice {
  id: string | number;
  invoice_number: string;
  [field: string]: unknown;
}

/** Asks the practice's books. A refusal's own words are the error's `detail`. */
export const accountingApi = (access: BackendAccess, path: string, options?: RequestOptions) =>
  request(access, `/api/accounting${path}`, options);

async function answerOf<T>(response: Promise<Response>): Promise<T> {
  return (await response).json();
}

export async function listMovements(access: BackendAccess): Promise<AccountingMovement[]> {
  const answer: unknown = await answerOf(accountingApi(access, "/movements?limit=1000"));
  return Array.isArray(answer) ? answer : [];
}

export const createMovement = (access: BackendAccess, movement: Omit<AccountingMovement, "id">) =>
  answerOf<AccountingMovement>(accountingApi(access, "/movements", { method: "POST", json: movement }));

export async function deleteMovement(access: BackendAccess, id: AccountingMovement["id"]): Promise<void> {
  await accountingApi(access, `/movements/${id}`, { method: "DELETE" });
}

export function uploadMovementAttachment(access: BackendAccess, id: AccountingMovement["id"], file: File) {
  const body = new FormData();
  body.append("file", file);
  return answerOf<unknown>(accountingApi(access, `/movements/${id}/attachments`, { method: "POST", body }));
}

export const getInvoiceProfile = (access: BackendAccess) =>
  answerOf<InvoiceProfile>(accountingApi(access, "/invoice-profile"));

export const listInvoices = (access: BackendAccess) =>
  answerOf<Invoice[]>(accountingApi(access, "/invoices"));

export const createInvoice = (access: BackendAccess, invoice: object) =>
  answerOf<Invoice>(accountingApi(access, "/invoices", { method: "POST", json: invoice }));

/** What a window may show. Anything else could run as a page of this site, and is saved instead. */
const SHOWN = /^(application\/pdf|image\/(png|jpeg|gif|webp|bmp|avif))(;|$)/i;

export async function openAttachment(access: BackendAccess, attachment: MovementAttachment): Promise<void> {
  // Opened within the press: after the request the browser would block it.
  const opened = window.open("", "_blank");
  if (opened) opened.opener = null;
  try {
    const file = await (await accountingApi(access, `/attachments/${attachment.id}`)).blob();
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
  const file = await (await accountingApi(access, `/invoices/${invoice.id}/pdf`)).blob();
  saveFile(file, invoiceFileName(invoice.invoice_number));
}
