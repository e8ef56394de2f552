import { typedNumber } from "@/core/text";
import { useI18n } from "@/i18n/useI18n";
import { type Checked, type CheckedText, useCheckedText } from "./useCheckedText";

export interface NumberRules {
  /** The most that may stand behind the mark: 0 for what is counted, 2 for money. Measurements have no limit. */
  decimals?: number;
  /** May lie below zero. */
  signed?: boolean;
  min?: number;
  max?: number;
}

/** The browser's own number field reads "1,2" as 12 in another language, and turns with the mouse wheel. */
export function useNumberText(
  field: Omit<CheckedText, "check">,
  { min = -Infinity, max = Infinity, ...form }: NumberRules,
) {
  const { t } = useI18n();

  function check(text: string): Checked {
    const number = text && typedNumber(text, form);
    if (number === undefined) return { problem: t(form.decimals === 0 ? "number_whole" : "number_plain") };
    if (number && Number(number) < min) return { problem: t("number_least", { min }) };
    if (number && Number(number) > max) return { problem: t("number_most", { max }) };
    return { value: number };
  }

  const { input, error } = useCheckedText({ ...field, check });
  // The number pads of some phones have no minus.
  const inputMode = form.signed ? "text" : form.decimals === 0 ? "numeric" : "decimal";
  return { error, input: { ...input, inputMode } as const };
}
