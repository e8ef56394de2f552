/** A lab value as a number. One that is missing, in words or open to two readings ("1,200") is none, not 0. */
export function amountOf(written: number | string | undefined): number | undefined {
  if (typeof written !== "string") return written;
  const text = written.trim();
  const isPlain = /^-?\d+([.,]\d+)?$/.test(text) && !/^-?[1-9]\d{0,2}[.,]\d{3}$/.test(text);
  return isPlain ? Number(text.replace(",", ".")) : undefined;
}
