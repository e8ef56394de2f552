/** An amount with its currency; cents only where there are some. A missing amount is a dash. */
export function formatMoney(amount: unknown, currency: string | null | undefined, locale: string): string {
  const number = amount === null || amount === "" ? Number.NaN : Number(amount);
  if (!Number.isFinite(number)) return "—";
  const code = currency || "EUR";
  try {
    return new Intl.NumberFormat(locale, {
      style: "currency",
      currency: code,
      minimumFractionDigits: 0,
      maximumFractionDigits: 2,
    }).format(number);
  } catch {
    return `${number.toFixed(2)} ${code}`.trim();
  }
}

/** To the nearest cent, halves upward. What is not a number counts as 0. */
export const roundCents = (value: unknown) => Math.round((Number(value) || 0) * 100) / 100;
