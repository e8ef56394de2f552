/**
 * A value from outside that goes into a sentence. In a text that runs from right to left "< 130" would turn
 * round and say the opposite; between these marks it keeps its own direction.
 */
export const isolateText = (value: string, isRtl: boolean) =>
  isRtl && value ? `\u2068${value}\u2069` : value;
