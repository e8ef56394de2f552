/*
 * Shows which Google account was chosen, collects the consents and sends the same credential a
 * second time, now with those consents. The ticks live in flow.fields, shared with the sign-up
 * form. If a required consent is missing, signInWithGoogleCredential reports it and sends nothing.
 * Cancelling calls show with the current mode, which drops the detour and the credential held in
 * it.
 */
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { takeFocus } from "@/ui/display/takeFocus";
import { ConsentCheckboxes } from "../ConsentCheckboxes";
import type { NewGoogleAccount, SignInFlow } from "./useSignIn";

interface GoogleConsentStepProps {
  flow: SignInFlow;
  /**
   * Its name and email are optional and serve for display; the credential is what gets sent.
   */
  account: NewGoogleAccount;
  onOpenDoc: (doc: "terms" | "privacy") => void;
}

/** A Google account without one here: it opens once the terms are accepted. */
export function GoogleConsentStep({ flow, account, onOpenDoc }: GoogleConsentStepProps) {
  const { t } = useI18n();
  return (
    <div className="flex flex-col gap-5">
      <p ref={takeFocus} tabIndex={-1} className="text-muted outline-none">
        {t("google_new_desc")}
      </p>
      <Card className="p-4">
        <p className="font-semibold">{account.name}</p>
        <p className="text-sm break-words text-muted">{account.email}</p>
      </Card>
      <ConsentCheckboxes
        value={flow.fields.consents}
        onChange={(consents) => flow.edit({ consents })}
        onOpenDoc={onOpenDoc}
        withMarketing
      />
      <Button
        size="lg"
        loading={flow.busy}
        aria-label={t("create_account")}
        onClick={() => flow.signInWithGoogleCredential(account.credential, true)}
      >
        {!flow.busy && t("create_account")}
      </Button>
      <Button variant="ghost" onClick={() => flow.show(flow.mode)}>
        {t("cancel")}
      </Button>
    </div>
  );
}
