/*
 * Draws the form that asks for a reset link; its state lives in the shared sign-in flow, so an
 * address typed at sign-in is already filled in. Submitting runs flow.sendResetLink, which checks
 * the address itself, as noValidate turns the browser's own check off. Once flow.resetSent is
 * true, a notice replaces the field and the submit button. The way back calls show with the
 * current mode, which clears the detour, the error and resetSent.
 */
import { Mail } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { takeFocus } from "@/ui/display/takeFocus";
import { TextField } from "@/ui/fields/TextField";
import { Notice } from "@/ui/Notice";
import type { SignInFlow } from "./useSignIn";

/** Asks for the link that lets a new password be chosen. */
export function ForgotPasswordForm({ flow }: { flow: SignInFlow }) {
  const { t } = useI18n();
  return (
    <form onSubmit={flow.sendResetLink} noValidate className="flex flex-col gap-5">
      <p className="text-muted">{t("forgot_desc")}</p>
      {flow.resetSent ? (
        <div ref={takeFocus} tabIndex={-1} className="outline-none">
          <Notice tone="success">{t("forgot_sent")}</Notice>
        </div>
      ) : (
        <>
          <TextField
            label={t("signup_email")}
            icon={Mail}
            value={flow.fields.email}
            onChange={(email) => flow.edit({ email })}
            inputMode="email"
            autoComplete="email"
            autoCapitalize="none"
            spellCheck={false}
            placeholder={t("signup_email_ph")}
            autoFocus
          />
          <Button type="submit" size="lg" loading={flow.busy} aria-label={t("forgot_send")}>
            {!flow.busy && t("forgot_send")}
          </Button>
        </>
      )}
      <Button variant="ghost" onClick={() => flow.show(flow.mode)}>
        {t("forgot_back")}
      </Button>
    </form>
  );
}
