/** What a colour says: brand and teal decorate, the others signal. */
export type Tone = "neutral" | "brand" | "teal" | "success" | "warning" | "danger" | "info";

/** A pale fill with its text and its border colour. */
export const toneLook: Record<Tone, string> = {
  neutral: "border-line bg-sunken text-muted",
  brand: "border-brand-line bg-brand-soft text-brand",
  teal: "border-teal-line bg-teal-soft text-teal",
  success: "border-success-line bg-success-soft text-success",
  warning: "border-warning-line bg-warning-soft text-warning",
  danger: "border-danger-line bg-danger-soft text-danger",
  info: "border-info-line bg-info-soft text-info",
};
