import { CircleCheck, Eye, EyeOff, KeyRound } from "lucide-react";
import { type FormEvent, useState } from "react";
import { ownAccess, type RequestError } from "@/core/request";
import { storeToken } from "@/core/token";
import type { TextKey, Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { takeFocus } from "@/ui/display/takeFocus";
import { FormError } from "@/ui/fields/FormError";
import { TextField } from "@/ui/fields/TextField";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Outcome } from "@/ui/Outcome";
import { changePassword } from "./settings/api";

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
  const [done, setDone] = useState(false);
  const change = useAction(ownAccess(), changePassword, {
    inline: true,
    failure: (error) => explain(error, t),
    onDone: () => setDone(true),
    deliver: (token) => void startAnewWith(token),
  });

  function close() {
    if (change.busy) return;
    setFields(EMPTY);
    change.clearError();
    setDone(false);
    onClose();
  }

  function save(event: FormEvent) {
    event.preventDefault();
    if (fields.next.length < SHORTEST) change.setError(t("pwd_err_short"));
    else if (fields.next !== fields.repeat) change.setError(t("pwd_err_mismatch"));
    else void change.run(fields.current, fields.next);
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
          <Outcome
            role="status"
            ref={takeFocus}
            tabIndex={-1}
            icon={CircleCheck}
            tone="success"
            title={t("pwd_done")}
            className="py-4"
          >
            <Button onClick={close} className="w-full">
              {t("patient_understood")}
            </Button>
          </Outcome>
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
            <FormError text={change.error} />
            <Button type="submit" size="lg" loading={change.busy}>
              {t("pwd_save")}
            </Button>
          </form>
        )}
      </Card>
    </FullScreenPage>
  );
}

/** Every screen takes the new token from a fresh start. */
async function startAnewWith(token: string | undefined) {
  if (!token) return;
  await storeToken(token);
  setTimeout(() => window.location.reload(), RELOAD_AFTER_MS);
}

/** The backend tells its two refusals apart by their Spanish words only. */
function explain(failure: RequestError, t: Translate): string {
  const detail = failure.status === 400 ? failure.detail : undefined;
  if (!detail) return t("pwd_err_generic");
  return t(detail.includes("distinta") ? "pwd_err_same" : "pwd_err_current");
}
