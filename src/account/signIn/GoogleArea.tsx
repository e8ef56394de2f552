/*
 * Draws a divider and below it one of two Google buttons, picked by isNativeApp(). In the shell,
 * flow.nativeGoogleSignIn gets a credential over the native bridge; on the web, GoogleSignInButton
 * delivers one. Both paths end in flow.signInWithGoogleCredential without consent, so this is the
 * first attempt, and an account that still needs the terms is not signed in by it.
 */
import { isNativeApp } from "@/core/native";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { GoogleSignInButton } from "./GoogleSignInButton";
import type { SignInFlow } from "./useSignIn";

/** The way in with a Google account: Google's own button on the web, the phone's account picker in the shell. */
export function GoogleArea({ flow, clientId }: { flow: SignInFlow; clientId: string }) {
  // The clientId prop serves the web button; the native path reads flow.googleClientId instead.
  const { t, language } = useI18n();
  return (
    <div className="mt-6">
      <div className="mb-6 flex items-center gap-4 text-sm text-muted">
        <span className="h-px flex-1 bg-line" />
        {t("google_or")}
        <span className="h-px flex-1 bg-line" />
      </div>
      {isNativeApp() ? (
        <Button
          variant="secondary"
          size="lg"
          disabled={flow.busy}
          onClick={flow.nativeGoogleSignIn}
          className="w-full"
        >
          <GoogleMark />
          {t("google_continue")}
        </Button>
      ) : (
        <GoogleSignInButton
          clientId={clientId}
          locale={language}
          onCredential={(credential) => flow.signInWithGoogleCredential(credential)}
        />
      )}
    </div>
  );
}

/**
 * Hidden from screen readers because the button's text beside it already names the action;
 * shrink-0 keeps its size when that text is long.
 */
function GoogleMark() {
  return (
    <svg viewBox="0 0 48 48" className="size-5 shrink-0" aria-hidden="true">
      <path
        fill="#4285F4"
        d="M45 24.5c0-1.6-.1-2.8-.4-4H24v7.4h12.1c-.3 2-1.6 5-4.7 7l7.2 5.6C42.900 36.500 45 31 45 24.500z"
      />
      <path
        fill="#34A853"
        d="M24 46c5.900 0 10.900-2 14.600-5.400l-7.200-5.600c-1.900 1.300-4.400 2.300-7.400 2.300-5.800 0-10.700-3.800-12.400-9.100l-7.400 5.700C7.800 41.200 15.300 46 24 46z"
      />
      <path
        fill="#FBBC05"
        d="M11.600 28.200c-.5-1.300-.7-2.700-.7-4.200s.3-2.900.7-4.200l-7.400-5.700C2.800 17.100 2 20.500 2 24s.8 6.900 2.200 9.900z"
      />
      <path
        fill="#EA4335"
        d="M24 10.700c4.100 0 6.900 1.800 8.500 3.300l6.200-6.100C34.900 4.300 29.900 2 24 2 15.300 2 7.800 6.800 4.200 14.100l7.400 5.700C13.300 14.500 18.200 10.700 24 10.700z"
      />
    </svg>
  );
}
