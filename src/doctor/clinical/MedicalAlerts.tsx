import { Inbox, Settings2 } from "lucide-react";
import { useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { useI18n } from "@/i18n/useI18n";
import { useAuth } from "@/session/auth";
import { shownOf } from "@/session/useLoad";
import { BackButton } from "@/ui/BackButton";
import { Tabs } from "@/ui/Tabs";
import { AlertCreated } from "./alerts/AlertCreated";
import { AlertForm } from "./alerts/AlertForm";
import { AlertInbox } from "./alerts/AlertInbox";
import { AlertList } from "./alerts/AlertList";
import { type AlertsEntry, NEW_ALERT, NO_FILTER } from "./alerts/alerts";
import type { MedicalAlert } from "./alerts/api";
import { useAlerts } from "./alerts/useAlerts";

/** A doctor's standing searches of the literature, and what they have found. */
export function MedicalAlerts() {
  const { t } = useI18n();
  const navigate = useNavigate();
  const entry: AlertsEntry = useLocation().state ?? {};
  const { apiUrl, authHeaders } = useAuth();
  const access = { apiUrl, authHeaders };
  const [tab, setTab] = useState<"inbox" | "config">(
    entry.create || entry.tab === "config" ? "config" : "inbox",
  );
  /** An alert here is the one just created. */
  const [view, setView] = useState<"list" | "create" | MedicalAlert>(entry.create ? "create" : "list");
  const [form, setForm] = useState(NEW_ALERT);
  const [filter, setFilter] = useState(NO_FILTER);
  const { alerts, creation, toggle } = useAlerts(access, setView);

  const open = (next: "list" | "create") => () => {
    setTab("config");
    setView(next);
  };

  function content() {
    if (tab === "inbox") {
      return (
        <AlertInbox
          access={access}
          alertCount={shownOf(alerts)?.length}
          onList={open("list")}
          onNew={open("create")}
        />
      );
    }
    if (view === "list") {
      return (
        <AlertList
          alerts={alerts}
          filter={filter}
          onFilter={setFilter}
          onToggle={toggle}
          onNew={open("create")}
        />
      );
    }
    if (view === "create")
      return <AlertForm form={form} onChange={setForm} creation={creation} onCancel={open("list")} />;
    return (
      <AlertCreated
        alert={view}
        onList={open("list")}
        onNew={() => {
          setForm(NEW_ALERT);
          setView("create");
        }}
      />
    );
  }

  return (
    <main className="mx-auto flex w-full max-w-5xl flex-col gap-4 px-4 pt-3 pb-28 sm:px-6">
      <BackButton label={t("medalerts_back")} onClick={() => void navigate(-1)} />
      <Tabs
        label={t("medalerts_mine_title")}
        value={tab}
        onChange={setTab}
        className="-mx-1 -mt-3 max-sm:flex-col"
        tabs={[
          { value: "inbox", icon: Inbox, label: t("medalerts_tab_inbox") },
          { value: "config", icon: Settings2, label: t("medalerts_tab_config") },
        ]}
      />
      {content()}
    </main>
  );
}
