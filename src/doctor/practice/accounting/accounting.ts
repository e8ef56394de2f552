import { saveFile } from "@/core/files";
import {
  type BackendAccess,
  listOf,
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
  next_number: string;
  issuer: InvoiceParty;
}

export interface Invoice {
  id: string | number;
  invoice_number: string;
  [field: string]: unknown;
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

export function uploadMovementAttachment(access: BackendAccess, id: AccountingMovement["id"], file: File) {
  const body = new FormData();
  body.append("file", file);
  return accountingJson<unknown>(access, "/movements/:id/attachments", {
    method: "POST",
    params: { id },
    body,
  });
}

export const getInvoiceProfile = (access: BackendAccess) =>
  accountingJson<InvoiceProfile>(access, "/invoice-profile");

export const listInvoices = async (access: BackendAccess) =>
  listOf(await accountingJson<Invoice[]>(access, "/invoices"));

export const createInvoice = (access: BackendAccess, invoice: object) =>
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
