import { Inbox, RotateCw } from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { EmptyState } from "@/ui/EmptyState";
import { FormError } from "@/ui/fields/FormError";
import { IconButton } from "@/ui/IconButton";
import { LoadingState } from "@/ui/LoadingState";
import { Tabs } from "@/ui/Tabs";
import { OfficePage } from "./frame/OfficePage";
import { getWebStats, listLeads, setLeadStatus, type WebLead } from "./web/api";
import { LeadCard } from "./web/LeadCard";
import { WebStatsView } from "./web/WebStatsView";

type WebLeadsPanelProps = BackendAccess;

/** What the public website sends: its visitors' requests, and how many came. */
export function WebLeadsPanel(access: WebLeadsPanelProps) {
  const { t } = useI18n();
  const [tab, setTab] = useState<"leads" | "stats">("leads");
  // A new object for each opening, also of the same period: each one reads anew.
  const [period, setPeriod] = useState({ days: 30, opening: 0 });
  const leads = useLoad(access, listLeads);
  const stats = useLoad(
    tab === "stats" ? access : undefined,
    (access, { days }) => getWebStats(access, days),
    period,
  );

  const change = useAction(access, setLeadStatus, {
    failure: { otherwise: "cm_error_generic", detail: "ignored" },
    inline: true,
    repeat: "queue-by-row",
    onDone: (_answer, id, status) => {
      leads.replace((now) => now.map((lead) => (lead.id === id ? { ...lead, status } : lead)));
    },
    recheck: leads.refresh,
  });
  /** A chosen status shows at once, and goes back by itself when it is not saved. */
  const statusOf = (lead: WebLead) => change.pending.findLast(([id]) => id === lead.id)?.[1] ?? lead.status;

  function openPeriod(days = period.days) {
    setTab("stats");
    setPeriod({ days, opening: period.opening + 1 });
  }

  function refresh() {
    if (tab === "stats") return openPeriod();
    change.clearError();
    if (leads.status === "ready") void leads.refresh();
    else leads.reload();
  }

  const failed = leads.status === "failed" || (leads.status === "ready" && leads.stale);
  return (
    <OfficePage
      title={t("web_panel_title")}
      actions={
        <IconButton variant="outlined" icon={RotateCw} label={t("web_leads_refresh")} onClick={refresh} />
      }
    >
      <Tabs
        label={t("web_panel_title")}
        value={tab}
        onChange={(next) => (next === "stats" ? openPeriod() : setTab(next))}
        tabs={[
          { value: "leads", label: t("web_leads_title") },
          { value: "stats", label: t("web_stats_title") },
        ]}
      />
      <FormError text={change.error} />
      {tab === "stats" ? (
        <WebStatsView stats={stats} days={period.days} onPeriod={openPeriod} />
      ) : (
        <>
          <p className="text-sm text-muted">{t("web_leads_subtitle")}</p>
          {failed && <FormError text={t("web_leads_error")} />}
          {leads.status === "loading" && <LoadingState label={t("web_leads_loading")} />}
          {shownOf(leads)?.length === 0 && <EmptyState icon={Inbox} title={t("web_leads_empty")} />}
          {shownOf(leads)?.map((lead) => (
            <LeadCard
              key={lead.id}
              lead={lead}
              status={statusOf(lead)}
              onStatus={(status) => change.run(lead.id, status)}
            />
          ))}
        </>
      )}
    </OfficePage>
  );
}
