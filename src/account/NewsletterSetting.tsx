import { Mail } from "lucide-react";
import { ownAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Card } from "@/ui/Card";
import { Switch } from "@/ui/fields/Switch";
import { getSubscription, setSubscription } from "./settings/api";

/** Switches the account's newsletter. Shows nothing until the backend has said how it stands. */
export function NewsletterSetting() {
  const { t } = useI18n();
  const access = ownAccess();
  const subscription = useLoad(access, getSubscription);
  const change = useAction(access, setSubscription, {
    inline: true,
    failure: { otherwise: "nl_setting_error", detail: "ignored" },
    onDone: (_answer, subscribed) => subscription.replace({ subscribed }),
  });

  if (subscription.status !== "ready") return null;
  return (
    <Card className="p-4">
      <Switch
        icon={Mail}
        label={t("nl_setting_title")}
        hint={change.error ? <span className="text-danger">{change.error}</span> : t("nl_setting_desc")}
        checked={Boolean(subscription.data?.subscribed)}
        onChange={change.run}
        disabled={change.busy}
      />
    </Card>
  );
}
