import { CircleCheck, Eye, EyeOff, KeyRound } from "lucide-react";
import { type FormEvent, useState } from "react";
import { RequestError, request } from "@/core/request";
import { getToken, isSignedInAs, storeToken } from "@/core/token";
import type { TextKey, Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { takeFocus } from "@/ui/display/takeFocus";
import { TextField } from "@/ui/fields/TextField";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import type { AuthResult } from "./signIn/signIn";
import { ownAccess } from "./userAccount";

interface ChangePasswordModalProps {
  isOpen: boolean;
  onClose: () => void;
}

const EMPTY = { current: "", next: "", repeat: "" };
/** Shorter than for a new account: passwords of this length are in use. */
const SHORTEST = 6;
const RELOAD_AFTER_MS = 1500;

/** Changes the password of the signed-in account. */
export function ChangePasswordModal({ isOpen, onClose }: ChangePasswordModalProps) {
  const { t } = useI18n();
  const [fields, setFields] = useState(EMPTY);
  const [shown, setShown] = useState(false);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState("");
  const [done, setDone] = useState(false);

  function close() {
    if (busy) return;
    setFields(EMPTY);
    setError("");
    setDone(false);
    onClose();
  }

  async function save(event: FormEvent) {
    event.preventDefault();
    if (fields.next.length < SHORTEST) return setError(t("pwd_err_short"));
    if (fields.next !== fields.repeat) return setError(t("pwd_err_mismatch"));
    const token = getToken();
    setError("");
    setBusy(true);
    try {
      const response = await request(ownAccess(), "/api/auth/change-password", {
        method: "POST",
        json: { current_password: fields.current, new_password: fields.next },
      });
      // The password is changed whatever else the answer says.
      const answer: AuthResult | undefined = await response.json().catch(() => undefined);
      // Signed out, or in as somebody else, meanwhile: the new token is nobody's any more.
      if (answer?.access_token && token && isSignedInAs(token)) {
        await storeToken(answer.access_token);
        // Every screen takes the new token from a fresh start.
        setTimeout(() => window.location.reload(), RELOAD_AFTER_MS);
      }
      setDone(true);
    } catch (failure) {
      setError(explain(failure, t));
    } finally {
      setBusy(false);
    }
  }

  const field = (name: keyof typeof EMPTY, label: TextKey, autoComplete: string) => (
    <TextField
      label={t(label)}
      type={shown ? "text" : "password"}
      value={fields[name]}
      onChange={(text) => setFields((now) => ({ ...now, [name]: text }))}
      autoComplete={autoComplete}
      autoCapitalize="none"
      spellCheck={false}
      required
    />
  );

  return (
    <FullScreenPage
      open={isOpen}
      onClose={close}
      title={t("pwd_title")}
      icon={<KeyRound size={20} aria-hidden />}
      maxWidth="lg"
    >
      <Card className="p-5 sm:p-6">
        {done ? (
          <div
            role="status"
            ref={takeFocus}
            tabIndex={-1}
            className="flex flex-col items-center gap-5 py-4 text-center outline-none"
          >
            <CircleCheck size={56} strokeWidth={1.5} aria-hidden className="text-success" />
            <p className="font-semibold text-balance">{t("pwd_done")}</p>
            <Button onClick={close} className="w-full">
              {t("patient_understood")}
            </Button>
          </div>
        ) : (
          <form onSubmit={save} className="flex flex-col gap-5">
            {field("current", "pwd_current", "current-password")}
            {field("next", "pwd_new", "new-password")}
            {field("repeat", "pwd_repeat", "new-password")}
            <div className="flex flex-wrap items-center justify-between gap-x-4">
              <p className="text-xs text-muted">{t("pwd_hint")}</p>
              <Button
                variant="ghost"
                size="sm"
                icon={shown ? EyeOff : Eye}
                onClick={() => setShown(!shown)}
                className="-mx-3.5"
              >
                {t(shown ? "pwd_hide" : "pwd_show")}
              </Button>
            </div>
            {error && <Notice tone="danger">{error}</Notice>}
            <Button type="submit" size="lg" loading={busy}>
              {t("pwd_save")}
            </Button>
          </form>
        )}
      </Card>
    </FullScreenPage>
  );
}

/** The backend tells its two refusals apart by their Spanish words only. */
function explain(failure: unknown, t: Translate): string {
  const detail = failure instanceof RequestError && failure.status === 400 ? failure.detail : undefined;
  if (!detail) return t("pwd_err_generic");
  return t(detail.includes("distinta") ? "pwd_err_same" : "pwd_err_current");
}
