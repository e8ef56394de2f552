/*
 * Adds Google's script to the page and resolves to the identity object that the script leaves on
 * window. A call made while it is still loading finds the element by its id and waits for the same
 * events instead of adding a second one.
 */
import { HOSTS } from "@/core/settings";

interface IdentityAnswer {
  credential?: string;
}

/** What this application uses of Google Identity Services. */
interface GoogleIdentity {
  initialize(options: {
    client_id: string;
    callback: (answer: IdentityAnswer) => void;
    ux_mode: "popup";
    auto_select: boolean;
  }): void;
  renderButton(
    container: HTMLElement,
    options: {
      type: "standard";
      theme: "outline";
      size: "large";
      shape: "pill";
      text: "continue_with";
      logo_alignment: "center";
      width: number;
      locale: string;
    },
  ): void;
}

declare global {
  interface Window {
    google?: { accounts?: { id?: GoogleIdentity } };
  }
}

const SCRIPT_ID = "google-gsi";
const loaded = () => window.google?.accounts?.id;

/** Loads Google's script once for the page. A load that failed is tried again by the next call. */
export function loadGoogleIdentity(): Promise<GoogleIdentity> {
  const ready = loaded();
  if (ready) return Promise.resolve(ready);
  return new Promise((resolve, reject) => {
    // The listeners are attached in the same turn in which the element is added, so its load or
    // error event can't fire before them.
    const script = document.getElementById(SCRIPT_ID) ?? addScript();
    script.addEventListener("load", () => {
      const identity = loaded();
      if (identity) return resolve(identity);
      // If the element stayed, the next call would find it and wait for a load event that has
      // already passed.
      script.remove();
      reject(new Error("Google's script came without its sign-in"));
    });
    script.addEventListener("error", () => {
      script.remove();
      reject(new Error("Google's script could not be loaded"));
    });
  });
}

function addScript(): HTMLScriptElement {
  const script = document.createElement("script");
  script.id = SCRIPT_ID;
  script.src = `${HOSTS.googleSignIn}/gsi/client`;
  script.async = true;
  script.defer = true;
  document.head.append(script);
  return script;
}
