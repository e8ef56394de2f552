import { useEffect } from "react";
import { useNavigate } from "react-router";
import { registerNativePush } from "@/account/nativePush";
import { API_BASE } from "@/core/backend";
import { notify } from "@/core/notify";
import { accessWith } from "@/core/request";
import { readSession, writeSession } from "@/core/storage";
import { deviceTimeZone, postedTimeZone } from "@/core/timeZone";
import { isSignedInAs } from "@/core/token";
import { acceptInvite } from "@/family/invitations";
import { storeTimeZone } from "@/health/patientTimeZone";
import { useI18n } from "@/i18n/useI18n";
import { failureText } from "@/session/failureText";
import { LOAD_QUERY } from "../links/loadTime";

const INVITE_KEY = "telau_family_invite";

/** What follows every new token: push, the device's time zone, an invitation that waited for the sign-in. */
export function useSignInUpkeep(token: string | undefined) {
  const { t } = useI18n();
  const navigate = useNavigate();

  useEffect(() => {
    const code = LOAD_QUERY.get("invitacion");
    if (code) writeSession(INVITE_KEY, code);
    // The root starts anew after a fault, and an invitation is good for one acceptance.
    LOAD_QUERY.delete("invitacion");
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each token, whatever the language does
  useEffect(() => {
    if (!token) return;
    const access = accessWith(token);

    void registerNativePush(API_BASE, token, { ask: true, channelName: t("push_channel_name") });

    const timezone = postedTimeZone(deviceTimeZone());
    if (timezone) {
      storeTimeZone(access, timezone, "auto").catch(() => {
        // Told again with the next token.
      });
    }

    const code = readSession(INVITE_KEY);
    if (!code) return;
    writeSession(INVITE_KEY, undefined);
    acceptInvite(access, code).then(
      (name) => {
        if (!isSignedInAs(token)) return;
        notify(t("fcare_accepted", { name }), "success");
        void navigate("/cuidador");
      },
      (error) => {
        if (!isSignedInAs(token)) return;
        notify(failureText(error, t, "fcare_invite_error"), "error");
      },
    );
  }, [token]);
}
