/*
 * Loads the signed-in account, lets the person edit its two contact fields, and saves them. The
 * form is mounted only once the account is there, because it copies the values into its own state.
 * The answer to a save goes back up through `onChanged` and becomes the account that the
 * verification notices read. Saving and resending the link share one message line, so each clears
 * it before it starts.
 */
import { AtSign } from "lucide-react";
import { type FormEvent, useState } from "react";
import { getAccount, saveContact, type UserAccount } from "@/account/userAccount";
import { ownAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FormError } from "@/ui/fields/FormError";
import { TextField } from "@/ui/fields/TextField";
import { LinkButton } from "@/ui/LinkButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import { sendVerification } from "./api";

interface AccountContactModalProps {
  isOpen: boolean;
  onClose: () => void;
}

/** The e-mail address and the telephone of the signed-in person, also while they act for a relative. */
export function AccountContactModal({ isOpen, onClose }: AccountContactModalProps) {
  const { t } = useI18n();
  return (
    <FullScreenPage
      open={isOpen}
      maxWidth="md"
      title={t("acct_title")}
      icon={<AtSign size={20} aria-hidden />}
      onClose={onClose}
    >
      <ContactLoader />
    </FullScreenPage>
  );
}

/** Only what was loaded can be saved: an empty form would delete the stored telephone. */
function ContactLoader() {
  const account = useLoad(ownAccess(), getAccount);
  if (account.status === "loading") return <LoadingState rows={3} />;
  if (account.status === "failed") return <LoadFailed onRetry={account.reload} />;
  return <ContactForm account={account.data} onChanged={account.replace} />;
}

interface ContactFormProps {
  account: UserAccount;
  onChanged: (account: UserAccount) => void;
}

function ContactForm({ account, onChanged }: ContactFormProps) {
  const { t } = useI18n();
  // The initial value is read at mounting only. When a save replaces `account`, both fields keep
  // what was typed, while the notices follow the new account.
  const [email, setEmail] = useState(account.email ?? "");
  const [phone, setPhone] = useState(account.phone ?? "");
  const [message, setMessage] = useState("");
  const saving = useAction(ownAccess(), saveContact, {
    inline: true,
    failure: "acct_error",
    // The address in the text is the one in the answer, not the one in the field. Without
    // `verification_sent`, as when it is missing, the text says only that the contact was saved.
    onDone: (saved) => {
      onChanged(saved);
      setMessage(saved.verification_sent ? t("acct_sent", { email: saved.email }) : t("acct_saved"));
    },
  });
  // A false answer and a failed request both end in the `acct_wait` text. The failure text is
  // empty because `onFailed` supplies the words.
  const resending = useAction(ownAccess(), sendVerification, {
    failure: () => "",
    // The request carries no address, so the message names the stored one, even if the field has
    // been edited since.
    onDone: (sent) => setMessage(sent ? t("acct_sent", { email: account.email }) : t("acct_wait")),
    onFailed: () => setMessage(t("acct_wait")),
  });

  function save(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault();
    setMessage("");
    // A telephone of spaces only becomes "", which stands for none. A blank address doesn't get
    // this far, since it disables the submit button, and that stops the Enter key too.
    void saving.run({ email: email.trim(), phone: phone.trim() });
  }

  function resend() {
    // The error of an earlier save would otherwise stay on view above the outcome of the resend.
    saving.clearError();
    setMessage("");
    void resending.run();
  }

  return (
    <Card className="p-5 sm:p-6">
      <form onSubmit={save} className="flex flex-col gap-5">
        <p className="text-muted">{t("acct_desc")}</p>
        {account.email &&
          (account.email_verified ? (
            <Notice tone="success">{t("acct_verified")}</Notice>
          ) : (
            <Notice tone="warning">
              {t("acct_unverified")}
              {account.email_delivery && (
                <LinkButton onClick={resend} className="flex! underline">
                  {t("acct_resend")}
                </LinkButton>
              )}
            </Notice>
          ))}
        <TextField
          type="email"
          label={t("signup_email")}
          value={email}
          onChange={setEmail}
          autoComplete="email"
          autoCapitalize="none"
          maxLength={255}
          placeholder="nombre@correo.com"
        />
        <TextField
          type="tel"
          label={t("signup_phone")}
          value={phone}
          onChange={setPhone}
          autoComplete="tel"
          maxLength={30}
          placeholder="+34 600 000 000"
        />
        <FormError text={saving.error} />
        {message && (
          <p role="status" className="font-semibold text-success">
            {message}
          </p>
        )}
        <Button type="submit" size="lg" loading={saving.busy} disabled={!email.trim()}>
          {t("save")}
        </Button>
      </form>
    </Card>
  );
}
