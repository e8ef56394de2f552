import { Inbox, Plus } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { ScreenHeader } from "@/ui/ScreenHeader";
import { AlertResultCard } from "./AlertResultCard";
import { type AlertResult, loadAlertResults, markAlertResultRead } from "./api";

interface AlertInboxProps {
  access: BackendAccess;
  /** Nothing while it is not known. */
  alertCount?: number;
  onList: () => void;
  onNew: () => void;
}

/** What the alerts have found; read anew whenever its tab is chosen. */
export function AlertInbox({ access, alertCount, onList, onNew }: AlertInboxProps) {
  const { t } = useI18n();
  const results = useLoad(access, loadAlertResults);
  const marking = useAction(access, markAlertResultRead, {
    repeat: "queue-by-row",
    failure: "creport_error",
    onFailed: (_error, id) => show(id, false),
  });

  function show(id: AlertResult["id"], is_read: boolean) {
    results.replace((all) => all.map((result) => (result.id === id ? { ...result, is_read } : result)));
  }

  function markRead({ id }: AlertResult) {
    show(id, true);
    void marking.run(id);
  }

  function list(all: AlertResult[]) {
    if (all.length > 0) {
      return all.map((result) => (
        <AlertResultCard key={result.id} result={result} onRead={() => markRead(result)} />
      ));
    }
    const hasNone = alertCount === 0;
    return (
      <Card>
        <EmptyState
          icon={Inbox}
          title={t("medalerts_no_results")}
          text={
            alertCount ? t("medalerts_saved_waiting", { count: alertCount }) : t("medalerts_no_results_hint")
          }
          action={
            <Button icon={hasNone ? Plus : undefined} onClick={hasNone ? onNew : onList}>
              {t(hasNone ? "medalerts_new" : "medalerts_see_my_alerts")}
            </Button>
          }
        />
      </Card>
    );
  }

  return (
    <>
      <ScreenHeader title={t("medalerts_inbox_title")} subtitle={t("medalerts_inbox_sub")} />
      {results.status === "loading" && <LoadingState label={t("medalerts_loading_results")} />}
      {results.status === "failed" && <LoadFailed onRetry={results.reload} />}
      {results.status === "ready" && list(results.data)}
    </>
  );
}
