import { formatMoney } from "@/core/money";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { type AccountingMovement, isIncomeLike } from "./movements";

/** What came in, in green, or went out, in red; always in the movement's own currency. */
export function Amount({ movement, unsigned }: { movement: AccountingMovement; unsigned?: boolean }) {
  const { locale } = useI18n();
  const comesIn = isIncomeLike(movement);
  return (
    <bdi
      className={classes(
        "text-sm font-bold whitespace-nowrap tabular-nums",
        comesIn ? "text-success" : "text-danger",
      )}
    >
      {!unsigned && (comesIn ? "+" : "-")}
      {formatMoney(movement.amount, movement.currency, locale)}
    </bdi>
  );
}
