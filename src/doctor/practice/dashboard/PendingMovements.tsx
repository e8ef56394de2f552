import { CircleCheck, FileText } from "lucide-react";
import { formatServerDate } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { LinkButton } from "@/ui/LinkButton";
import { TitledCard } from "@/ui/TitledCard";
import { Amount } from "../accounting/Amount";
import type { AccountingMovement } from "../accounting/movements";
import { EmptyHint } from "./EmptyHint";

interface PendingMovementsProps {
  movements: readonly AccountingMovement[];
  onSeeAll: () => void;
}

/** The first of what is still to be paid or collected, of whatever month. */
export function PendingMovements({ movements, onSeeAll }: PendingMovementsProps) {
  const { t, locale } = useI18n();
  const pending = movements.filter(({ status }) => status === "pending").slice(0, 5);
  return (
    <TitledCard
      title={t("acc_pending_title")}
      end={
        <LinkButton onClick={onSeeAll} className="-my-2.5">
          {t("acc_see_all")}
        </LinkButton>
      }
    >
      {pending.length === 0 ? (
        <EmptyHint
          icon={CircleCheck}
          text={
            <>
              <span className="block font-semibold text-ink">{t("acc_no_pending")}</span>
              {t("acc_no_pending_sub")}
            </>
          }
        />
      ) : (
        <ul className="divide-y divide-line">
          {pending.map((movement) => (
            <li key={movement.id} className="flex items-center gap-3 py-2.5">
              <FileText size={20} aria-hidden className="shrink-0 text-warning" />
              <div className="flex min-w-0 flex-1 flex-wrap items-baseline justify-between gap-x-2">
                <p
                  title={movement.description}
                  className="line-clamp-2 w-full text-sm font-semibold wrap-anywhere"
                >
                  <bdi>{movement.description}</bdi>
                </p>
                <span className="text-xs text-muted">{formatServerDate(movement.occurred_at, locale)}</span>
                <Amount movement={movement} unsigned />
              </div>
            </li>
          ))}
        </ul>
      )}
    </TitledCard>
  );
}
