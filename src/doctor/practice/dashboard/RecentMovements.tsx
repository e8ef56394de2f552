import { ArrowDownLeft, ArrowLeftRight, ArrowUpRight } from "lucide-react";
import { parseServerTime } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { LinkButton } from "@/ui/LinkButton";
import { TitledCard } from "@/ui/TitledCard";
import { Amount } from "../accounting/Amount";
import { Ledger, type LedgerColumn } from "../accounting/Ledger";
import { type AccountingMovement, categoryLabel, isActive, isIncomeLike } from "../accounting/movements";
import { EmptyHint } from "./EmptyHint";

interface RecentMovementsProps {
  movements: readonly AccountingMovement[];
  onSeeAll: () => void;
  onFirst: () => void;
}

export function RecentMovements({ movements, onSeeAll, onFirst }: RecentMovementsProps) {
  const { t, locale } = useI18n();
  const columns: LedgerColumn<AccountingMovement>[] = [
    {
      heading: t("acc_col_date"),
      className: "text-xs whitespace-nowrap text-muted",
      cell: ({ occurred_at }) =>
        parseServerTime(occurred_at)?.toLocaleDateString(locale, { day: "2-digit", month: "short" }) ?? "—",
    },
    {
      heading: t("acc_col_description"),
      className: "max-sm:-order-1 max-sm:w-full",
      cell: (movement) => (
        <span className="flex items-center gap-1.5 text-xs font-semibold">
          {isIncomeLike(movement) ? (
            <ArrowDownLeft size={16} aria-hidden className="shrink-0 text-success" />
          ) : (
            <ArrowUpRight size={16} aria-hidden className="shrink-0 text-danger" />
          )}
          <bdi title={movement.description} className="line-clamp-2 wrap-anywhere">
            {movement.description}
          </bdi>
        </span>
      ),
    },
    {
      heading: t("acc_col_category"),
      className: "sm:w-36",
      cell: (movement) => <Badge>{categoryLabel(t, movement)}</Badge>,
    },
    {
      heading: t("acc_col_amount"),
      className: "ms-auto text-end!",
      cell: (movement) => <Amount movement={movement} />,
    },
  ];
  return (
    <TitledCard
      title={t("acc_recent")}
      className="lg:max-xl:col-span-2"
      end={
        <LinkButton onClick={onSeeAll} className="-my-2.5">
          {t("acc_see_all")}
        </LinkButton>
      }
    >
      {movements.length === 0 ? (
        <EmptyHint
          icon={ArrowLeftRight}
          text={t("acc_no_movements_yet")}
          action={t("acc_first_movement")}
          onAction={onFirst}
        />
      ) : (
        <Ledger
          label={t("acc_recent")}
          columns={columns}
          rows={movements.slice(0, 5)}
          isFaded={(row) => !isActive(row)}
        />
      )}
    </TitledCard>
  );
}
