import type { ComponentProps } from "react";
import { typedMonth } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { TextField } from "./TextField";
import { type Checked, useCheckedText } from "./useCheckedText";

const FIRST_YEAR = 1900;
/** With four digits for the year, the browser goes on to the next part by itself. */
const LAST = { date: "9999-12-31", month: "9999-12", "datetime-local": "9999-12-31T23:59" };

interface DateFieldProps extends ComponentProps<typeof TextField> {
  type?: keyof typeof LAST;
}

/** A day, a month or a moment. A year typed as "26" is the year 26 to the browser: it never leaves the field. */
export function DateField({ type = "date", ...rest }: DateFieldProps) {
  const { t } = useI18n();

  function check(text: string): Checked {
    const value = type === "month" && text ? typedMonth(text) : text;
    if (value !== undefined && !(Number.parseInt(value, 10) < FIRST_YEAR)) return { value };
    return { problem: t(type === "month" ? "month_and_year" : "year_in_full") };
  }

  const { input, error } = useCheckedText({ ...rest, check });
  return <TextField type={type} max={LAST[type]} {...rest} {...input} error={error ?? rest.error} />;
}
