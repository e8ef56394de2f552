import { Mail } from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { request, requestJson } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Card } from "@/ui/Card";
import { Switch } from "@/ui/fields/Switch";
import { ownAccess } from "./userAccount";

const path = "/api/newsletter/me";
const getSubscription = (access: BackendAccess) => requestJson<{ subscribed: boolean }>(access, path);

/** Switches the account's newsletter. Shows nothing until the backend has said how it stands. */
export function NewsletterSetting() {
  const { t } = useI18n();
  const subscription = useLoad(ownAccess(), getSubscription);
  const [saving, setSaving] = useState(false);
  const [failed, setFailed] = useState(false);

  if (subscription.status !== "ready") return null;
  const { replace } = subscription;

  async function change(subscribed: boolean) {
    setSaving(true);
    setFailed(false);
    try {
      await request(ownAccess(), path, { method: "PUT", json: { subscribed } });
      replace({ subscribed });
    } catch {
      setFailed(true);
    } finally {
      setSaving(false);
    }
  }

  return (
    <Card className="p-4">
      <Switch
        icon={Mail}
        label={t("nl_setting_title")}
        hint={failed ? <span className="text-danger">{t("nl_setting_error")}</span> : t("nl_setting_desc")}
        checked={Boolean(subscription.data?.subscribed)}
        onChange={change}
        disabled={saving}
      />
    </Card>
  );
}
