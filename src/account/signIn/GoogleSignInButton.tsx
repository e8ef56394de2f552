import { useEffect, useEffectEvent, useRef, useState } from "react";
import { loadGoogleIdentity } from "./googleIdentity";

interface GoogleSignInButtonProps {
  clientId: string;
  locale?: string;
  /** Called with the identity token of the chosen Google account. */
  onCredential: (credential: string) => void;
}

const NARROWEST = 240;
const WIDEST = 360;

/** Google's own button. Draws nothing when Google can't be reached; the password form stays. */
export function GoogleSignInButton({ clientId, locale = "es", onCredential }: GoogleSignInButtonProps) {
  const container = useRef<HTMLDivElement>(null);
  const signIn = useEffectEvent(onCredential);
  const [failed, setFailed] = useState(false);

  useEffect(() => {
    let wanted = true;
    loadGoogleIdentity().then(
      (identity) => {
        const place = container.current;
        if (!wanted || !place) return;
        identity.initialize({
          client_id: clientId,
          callback: ({ credential }) => credential && signIn(credential),
          ux_mode: "popup",
          auto_select: false,
        });
        identity.renderButton(place, {
          type: "standard",
          theme: "outline",
          size: "large",
          shape: "pill",
          text: "continue_with",
          logo_alignment: "center",
          width: Math.min(WIDEST, Math.max(NARROWEST, place.offsetWidth || 320)),
          locale,
        });
      },
      () => wanted && setFailed(true),
    );
    return () => {
      wanted = false;
    };
  }, [clientId, locale]);

  if (failed) return null;
  // Google's frame is a light one: in a dark surrounding the browser would put a white box behind it.
  return <div ref={container} className="flex min-h-11 w-full justify-center [color-scheme:light]" />;
}
