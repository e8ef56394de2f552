import { CalendarDays, Check } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { AlertReferences } from "./AlertReferences";
import { alertTypesLabel, dayOf, referencesOf } from "./alerts";
import type { AlertResult } from "./api";

export function AlertResultCard({ result, onRead }: { result: AlertResult; onRead: () => void }) {
  const { t } = useI18n();
  const { is_read, topic, summary } = result;
  const types = alertTypesLabel(t, result);
  const day = dayOf(result);

  return (
    <article
      className={classes(
        "flex flex-col gap-3 rounded-xl border p-4 shadow-sm transition-colors sm:p-6",
        is_read ? "border-line bg-surface" : "border-brand-line bg-brand-soft",
      )}
    >
      <header className="flex flex-wrap items-start justify-between gap-x-4 gap-y-2">
        <div className="min-w-0 flex-1 basis-60">
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1 text-xs text-muted">
            <div className="flex items-center gap-2">
              {!is_read && <span className="size-2.5 shrink-0 rounded-full bg-danger" />}
              {types && (
                <Badge tone="brand" className="border">
                  {types}
                </Badge>
              )}
            </div>
            {day && (
              <p className="flex items-center gap-1.5">
                <CalendarDays size={14} aria-hidden />
                {day}
              </p>
            )}
          </div>
          <h2 className="mt-2 text-lg font-bold wrap-break-word">
            <bdi>{topic || t("srch_untitled")}</bdi>
          </h2>
        </div>
        {!is_read && (
          <Button size="sm" variant="secondary" icon={Check} onClick={onRead}>
            {t("medalerts_mark_read")}
          </Button>
        )}
      </header>
      <p dir="auto" className="text-sm wrap-break-word whitespace-pre-line">
        {summary}
      </p>
      <AlertReferences references={referencesOf(result)} />
    </article>
  );
}
