/*
 * Asks for a relative's email, password and relationship and ties that account to the one whose
 * headers it was given. One form serves two modes: for an existing account it sends the link
 * request at once, for a new one it registers the account first and then links it with the same
 * credentials. Each request has its own action, and the busy state and the error line are drawn
 * from the two together. A finished link closes the page.
 */
import { UserRoundPlus } from "lucide-react";
import { type FormEvent, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { RelationshipOptions } from "@/session/activeProfile";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { PasswordField } from "@/ui/fields/PasswordField";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { LinkButton } from "@/ui/LinkButton";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import { linkProfile, registerRelative } from "./api";

interface LinkFamilyProfileModalProps extends BackendAccess {
  onClose: () => void;
  /** Also when the page was closed on the way. */
  onLinked: () => void;
}

/** Links a relative's account to the own one, creating it first when there is none yet. */
export function LinkFamilyProfileModal({
  apiUrl,
  authHeaders,
  onClose,
  onLinked,
}: LinkFamilyProfileModalProps) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  // False means that the relative already has an account, which is the mode the page opens in.
  const [creating, setCreating] = useState(false);
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");
  // Holds the option as listed, not its translation, so the backend gets the same word in
  // whichever language the page is shown.
  const [relationship, setRelationship] = useState<string>(RelationshipOptions[0]);
  const access = { apiUrl, authHeaders };
  const link = useAction(access, linkProfile, {
    inline: true,
    failure: { otherwise: "fam_err_link", unreachable: "server_connection_error" },
    onDone: onClose,
    reload: onLinked,
  });
  const create = useAction(access, registerRelative, {
    inline: true,
    failure: { otherwise: "fam_err_create", unreachable: "server_connection_error" },
    // The registration's answer is not needed: the account just sent carries the credentials for
    // the link. The relationship is no part of a registration, so it joins here.
    deliver: (_created, account) => void link.run({ ...account, relationship }),
  });
  // Spans both steps, since in create mode the link request follows the registration.
  const busy = create.busy || link.busy;

  // Both have to go: the page shows the create error ahead of the link error, so an old one would
  // hide a newer one.
  function clearErrors() {
    create.clearError();
    link.clearError();
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    if (busy) return;
    clearErrors();
    // Spaces around the email are dropped; the password goes out exactly as typed, since spaces
    // may belong to it.
    const account = { username: email.trim(), password };
    void (creating ? create.run(account) : link.run({ ...account, relationship }));
  }

  return (
    <FullScreenPage
      as="form"
      maxWidth="md"
      title={t(creating ? "fam_create_title" : "fam_link_title")}
      icon={<UserRoundPlus size={20} aria-hidden />}
      onClose={onClose}
      onSubmit={submit}
      bodyClassName="flex flex-col gap-5"
    >
      <Notice role="note">
        {creating ? (
          <p>
            <strong>{t("fam_new_account")}</strong> {t("fam_new_account_text")}
          </p>
        ) : (
          <>
            <p>
              <strong>{t("fam_prereq")}</strong> {t("fam_prereq_text")}
            </p>
            <p className="mt-3">{t("fam_prereq_text2")}</p>
          </>
        )}
      </Notice>
      <TextField
        type="email"
        label={t("fam_email")}
        value={email}
        onChange={setEmail}
        required
        autoComplete="off"
        autoCapitalize="none"
        placeholder="familiar@correo.com"
      />
      <PasswordField
        label={t(creating ? "fam_pwd_new" : "fam_pwd_their")}
        value={password}
        onChange={setPassword}
        required
        autoComplete={creating ? "new-password" : "current-password"}
        placeholder={t(creating ? "fam_pwd_new_ph" : "fam_pwd_their_ph")}
      />
      <SelectField
        label={t("fam_relationship")}
        value={relationship}
        onChange={setRelationship}
        options={RelationshipOptions.map((value) => ({ value, label: translate(value) }))}
      />
      <FormError text={create.error ?? link.error} />
      <Button type="submit" size="lg" loading={busy}>
        {t(creating ? "fam_create_link" : "fam_link_title")}
      </Button>
      <p className="text-center text-sm text-muted">
        {t(creating ? "fam_has_account" : "fam_no_account")}{" "}
        <LinkButton
          className="px-1 underline"
          onClick={() => {
            clearErrors();
            // Email, password and relationship stay as typed, since both modes share their state.
            setCreating(!creating);
          }}
        >
          {t(creating ? "fam_link_existing" : "fam_create_here")}
        </LinkButton>
      </p>
    </FullScreenPage>
  );
}
