import { localToday } from "@/core/dates";
import type { AccountingMovement } from "../accounting/movements";
import { emptyInvoiceParty, type InvoiceDraft, type InvoiceProfile } from "./api";

export const MOST_ITEMS = 30;

export type TypedItem = Record<"description" | "quantity" | "unit_price", string>;

/** An invoice while it is typed. */
export interface InvoiceValues
  extends Omit<InvoiceDraft, "items" | "tax_rate" | "retention_rate" | "notes" | "movement_id"> {
  items: TypedItem[];
  tax_rate: string;
  retention_rate: string;
  /** Absent until the doctor touches them. */
  notes?: string;
}

export function invoiceDefaults(
  movement: AccountingMovement | null,
  currency: string,
  profile: InvoiceProfile = {},
): InvoiceValues {
  const { name = "", nif = "", address = "", email = "", phone = "" } = profile.issuer ?? {};
  return {
    invoice_number: profile.next_number ?? "",
    issue_date: localToday(),
    currency: movement?.currency ?? currency,
    issuer: { name, nif, address, email, phone },
    recipient: { ...emptyInvoiceParty, name: movement?.supplier_name ?? "" },
    items: [
      { description: movement?.description ?? "", quantity: "1", unit_price: String(movement?.amount ?? "") },
    ],
    tax_rate: "0",
    retention_rate: "0",
    payment_method: "",
    payment_status: movement?.status === "completed" ? "paid" : "pending",
  };
}

/** Untouched notes say that the service is exempt only while it bears no tax: an invoice can't be changed later. */
export const notesOf = ({ notes, tax_rate }: InvoiceValues, exemption: string) =>
  notes ?? (Number(tax_rate) === 0 ? exemption : "");

export const canBeIssued = ({ invoice_number, issuer, recipient, items }: InvoiceValues) =>
  invoice_number.trim() !== "" &&
  issuer.name.trim().length >= 2 &&
  issuer.nif.trim() !== "" &&
  recipient.name.trim().length >= 2 &&
  items.every(
    ({ description, quantity, unit_price }) =>
      description.trim() !== "" && Number(quantity) > 0 && unit_price !== "" && Number(unit_price) >= 0,
  );

export const draftOf = (
  values: InvoiceValues,
  notes: string,
  movement: AccountingMovement | null,
): InvoiceDraft => ({
  ...values,
  invoice_number: values.invoice_number.trim(),
  items: values.items.map(({ description, quantity, unit_price }) => ({
    description: description.trim(),
    quantity: Number(quantity),
    unit_price,
  })),
  tax_rate: Number(values.tax_rate),
  retention_rate: Number(values.retention_rate),
  notes,
  movement_id: movement?.id ?? null,
});
