/** 0.3, where reckoning gives 0.30000000000000004. */
const withoutNoise = (value: number) => Number(value.toPrecision(12));

/** The next number above the highest value that four equal steps divide well. */
export function roundTop(values: readonly number[]): number {
  const highest = Math.max(0, ...values);
  if (highest === 0) return 4;
  const step = 10 ** Math.floor(Math.log10(highest / 4));
  return Math.ceil(highest / 4 / step) * step * 4;
}

/** The marks of a scale, from the top down. Zero is always one of them. */
export function marksFor(values: readonly number[], top?: number): number[] {
  const lowest = Math.min(0, ...values);
  const highest = top ?? Math.max(0, ...values);
  const step = (lowest === 0 && top ? top : roundTop([highest - lowest])) / 4;
  const above = lowest === 0 ? 4 : Math.ceil(highest / step);
  const below = Math.ceil(-lowest / step);
  return Array.from({ length: above + below + 1 }, (_, place) => withoutNoise((above - place) * step));
}

/** Each value as a share of the largest beside it, with its sign. */
export function sharesOf(values: readonly (number | undefined)[]): (number | undefined)[] {
  const largest = Math.max(0, ...values.map((value) => Math.abs(value ?? 0)));
  return values.map((value) => value && value / largest);
}

/** Where a bar lies on a scale, in percent of its height: it grows from zero, up or down. */
export function spanOf(value: number, marks: readonly number[]) {
  const [top, bottom] = [Math.max(...marks), Math.min(...marks)];
  const percent = (amount: number) => withoutNoise((amount / (top - bottom)) * 100);
  return { from: percent(Math.min(0, value) - bottom), length: percent(Math.abs(Math.min(top, value))) };
}
