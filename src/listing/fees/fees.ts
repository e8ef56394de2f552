import type { VisitModality } from "../doctorListing";

export interface DoctorFee {
  modality: VisitModality;
  price: number;
  /** An ISO 4217 code, the same for all fees of a doctor. */
  currency: string;
}

/** "45 €", but "45,50 €". */
export function formatFee(
  { price, currency }: Pick<DoctorFee, "price" | "currency">,
  locale: string,
): string {
  const code = currency || "EUR";
  try {
    const decimals = Number.isInteger(Number(price)) ? 0 : 2;
    return new Intl.NumberFormat(locale, {
      style: "currency",
      currency: code,
      minimumFractionDigits: decimals,
      maximumFractionDigits: decimals,
    }).format(price);
  } catch {
    return `${price} ${code}`;
  }
}
