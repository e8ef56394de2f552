import { Megaphone, MegaphoneOff } from "lucide-react";
import { useEffect, useState } from "react";
import { notify } from "@/core/notify";
import { ownAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { classes } from "@/ui/classes";
import { Spinner } from "@/ui/Spinner";
import { getNativePushPermission, isNativeAndroid, registerNativePush } from "./nativePush";
import { hasWebPush, needsHomeScreenInstall, subscribeWebPush } from "./push/webPush";

interface PushToggleProps {
  apiUrl: string;
  token?: string;
  /** The icon alone; the label stays as its name. */
  compact?: boolean;
}

/** "ios_install": an iPhone's browser tab, which first has to become an application on the home screen. */
type PushState = "idle" | "subscribed" | "denied" | "ios_install" | "unsupported";

function stateOfBrowser(): PushState {
  if (isNativeAndroid()) return "idle";
  if (!hasWebPush()) return needsHomeScreenInstall() ? "ios_install" : "unsupported";
  return Notification.permission === "denied" ? "denied" : "idle";
}

/** Renews what was allowed earlier, without asking anything. */
async function renew(apiUrl: string, token: string | undefined): Promise<PushState> {
  const state = stateOfBrowser();
  if (state !== "idle") return state;
  const native = isNativeAndroid();
  const permission = native ? await getNativePushPermission() : Notification.permission;
  if (permission === "denied") return "denied";
  if (permission !== "granted" || !token) return "idle";
  const subscribed = await (native ? registerNativePush(apiUrl, token) : subscribeWebPush(apiUrl, token));
  return subscribed ? "subscribed" : "idle";
}

const looks: Partial<Record<PushState, string>> = {
  subscribed: "border-success-line bg-success-soft text-success",
  denied: "cursor-help border-line bg-sunken text-muted",
};

/** Turns notifications on and shows whether they are. They are turned off in the system's settings. */
export function PushToggle({ apiUrl, token, compact = false }: PushToggleProps) {
  const { t } = useI18n();
  const [state, setState] = useState(stateOfBrowser);

  useEffect(() => {
    let wanted = true;
    void renew(apiUrl, token).then((found) => wanted && setState(found));
    return () => {
      wanted = false;
    };
  }, [apiUrl, token]);

  async function turnOnNative(): Promise<PushState> {
    const options = { ask: true, channelName: t("push_channel_name") };
    if (await registerNativePush(apiUrl, token, options)) return "subscribed";
    const refused = (await getNativePushPermission()) === "denied";
    notify(t(refused ? "push_permission_needed" : "push_error"), "error");
    return refused ? "denied" : "idle";
  }

  async function turnOnWeb(): Promise<PushState> {
    const permission =
      Notification.permission === "granted" ? "granted" : await Notification.requestPermission();
    if (permission !== "granted") {
      notify(t("push_permission_needed"), "error");
      return permission === "denied" ? "denied" : "idle";
    }
    if (token && (await subscribeWebPush(apiUrl, token))) return "subscribed";
    notify(t("push_error"), "error");
    return "idle";
  }

  const { run, busy } = useAction(ownAccess(), () => (isNativeAndroid() ? turnOnNative() : turnOnWeb()), {
    failure: "push_error",
    onDone: setState,
  });

  function turnOn() {
    if (state === "ios_install") notify(t("push_ios_install"));
    else void run();
  }

  if (state === "unsupported") return null;
  const label = t(state === "subscribed" ? "push_on" : state === "denied" ? "push_blocked" : "push_activate");
  // No bell: that is the list of notices, which stands beside it.
  const Icon = state === "denied" ? MegaphoneOff : Megaphone;
  return (
    <button
      type="button"
      aria-label={label}
      title={state === "denied" ? t("push_blocked_hint") : label}
      disabled={busy || state === "subscribed" || state === "denied"}
      onClick={turnOn}
      className={classes(
        "inline-flex min-h-11 items-center justify-center gap-2 rounded-full border text-xs font-semibold",
        compact ? "w-11" : "px-4",
        looks[state] ?? "border-line bg-surface text-brand hover:bg-sunken",
      )}
    >
      {busy ? <Spinner size={18} /> : <Icon size={18} aria-hidden className="shrink-0" />}
      {!compact && label}
    </button>
  );
}
