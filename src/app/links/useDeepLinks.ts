import { useEffect, useRef } from "react";
import { useNavigate } from "react-router";
import { listenToShell } from "@/core/native";
import { readSession, writeSession } from "@/core/storage";
import { getToken, loadToken, tokenSecondsLeft } from "@/core/token";
import {
  handOver,
  KIOSK_CODE_EVENT,
  KIOSK_CODE_KEY,
  SENIOR_OPEN_EVENT,
  SENIOR_OPEN_KEY,
} from "@/session/kioskLinks";
import { signInDevice } from "../state/api";
import { type DeepLink, readDeepLink, readSeniorPage } from "./deepLinks";
import { LOAD_PATH, LOAD_QUERY } from "./loadTime";

interface DeepLinkActions {
  enterSeniorMode: () => void;
  /** Takes the session of the person whom the kiosk belongs to. */
  signInKiosk: (token: string) => void;
}

const isSignedIn = (token: string | undefined) => tokenSecondsLeft(token) > 60;

/** What the application was opened with counts once, also when the root is drawn anew after a fault. */
let launchHandled = false;

/** The shell names its launch address again when the page is reloaded; links from e-mails work only once. */
function isNewLaunch(address: string): boolean {
  const key = "telau_launch_address";
  if (readSession(key) === address) return false;
  writeSession(key, address);
  return true;
}

/** Follows the links that open the application: at its launch, and while it runs. */
export function useDeepLinks(actions: DeepLinkActions) {
  const navigate = useNavigate();
  const latest = useRef({ ...actions, navigate });
  latest.current = { ...actions, navigate };

  useEffect(() => {
    async function deviceLogin(code: string) {
      if (isSignedIn(await loadToken())) return;
      const token = await signInDevice(code);
      // Somebody may have signed in while the code was on its way.
      if (token && !isSignedIn(getToken())) latest.current.signInKiosk(token);
    }

    function follow(link: DeepLink | undefined, options?: { replace: true }) {
      if (link?.kind === "account") return latest.current.navigate(link.path);
      if (link?.kind === "pairing") {
        handOver(KIOSK_CODE_KEY, KIOSK_CODE_EVENT, link.code);
        return latest.current.navigate("/familia");
      }
      if (!link) return;
      latest.current.enterSeniorMode();
      void latest.current.navigate("/paciente", options);
      if (link.deviceCode) {
        deviceLogin(link.deviceCode).catch(() => {
          // Without a session the senior mode leads to the sign-in.
        });
      }
      if (link.section) handOver(SENIOR_OPEN_KEY, SENIOR_OPEN_EVENT, link.section);
    }

    const isLaunch = !launchHandled;
    launchHandled = true;
    if (isLaunch && LOAD_PATH === "/mayor") void follow(readSeniorPage(LOAD_QUERY), { replace: true });
    return listenToShell(async ({ app }) => {
      const address = isLaunch && (await app.launchAddress());
      if (address && isNewLaunch(address)) void follow(readDeepLink(address));
      return app.onAddressOpened((opened) => follow(readDeepLink(opened)));
    });
  }, []);
}
