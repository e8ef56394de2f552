import { UserPlus } from "lucide-react";
import { type FormEvent, useState } from "react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { RelationshipOptions } from "@/session/activeProfile";
import { useCurrent } from "@/session/useCurrent";
import { Button } from "@/ui/Button";
import { PasswordField } from "@/ui/fields/PasswordField";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { linkProfile, registerRelative } from "../api";
import { failureText } from "../failureText";

interface LinkFamilyProfileModalProps extends BackendAccess {
  onCancel: () => void;
  onLinked: () => Promise<void>;
}

/** Links a relative's account to the own one, creating it first when there is none yet. */
export function LinkFamilyProfileModal({
  apiUrl,
  authHeaders,
  onCancel,
  onLinked,
}: LinkFamilyProfileModalProps) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  const [creating, setCreating] = useState(false);
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");
  const [relationship, setRelationship] = useState<string>(RelationshipOptions[0]);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState("");
  const current = useCurrent({ apiUrl, authHeaders });

  async function submit(event: FormEvent) {
    event.preventDefault();
    if (busy) return;
    const signal = current();
    setBusy(true);
    setError("");
    const account = { username: email.trim(), password };
    let refusedKey: TextKey = "fam_err_create";
    try {
      if (creating) await registerRelative(apiUrl, account);
      refusedKey = "fam_err_link";
      await linkProfile({ apiUrl, authHeaders }, { ...account, relationship });
      await onLinked();
    } catch (failure) {
      const message = failureText(failure, t, refusedKey);
      if (signal.aborted) notify(message, "error");
      else setError(message);
    } finally {
      setBusy(false);
    }
  }

  return (
    <FullScreenPage
      as="form"
      maxWidth="md"
      title={t(creating ? "fam_create_title" : "fam_link_title")}
      icon={<UserPlus size={20} aria-hidden />}
      onClose={onCancel}
      onSubmit={submit}
      bodyClassName="flex flex-col gap-5"
    >
      <div className="rounded-lg border border-brand-line bg-brand-soft p-4 text-sm">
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
      </div>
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
      {error && (
        <p role="alert" className="font-semibold text-danger">
          {error}
        </p>
      )}
      <Button type="submit" size="lg" loading={busy}>
        {t(creating ? "fam_create_link" : "fam_link_title")}
      </Button>
      <p className="text-center text-sm text-muted">
        {t(creating ? "fam_has_account" : "fam_no_account")}{" "}
        <button
          type="button"
          className="min-h-11 px-1 font-bold text-brand underline underline-offset-4"
          onClick={() => {
            setError("");
            setCreating(!creating);
          }}
        >
          {t(creating ? "fam_link_existing" : "fam_create_here")}
        </button>
      </p>
    </FullScreenPage>
  );
}
