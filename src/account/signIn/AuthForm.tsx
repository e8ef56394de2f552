/*
 * Draws one form for two modes of the same sign-in flow: signing in and creating an account. What
 * is typed lives in the flow, so each field reads from its fields and reports back through edit,
 * and submitting goes to the flow as well. The form itself keeps only display state, from which it
 * works out the messages beside the fields on every render. Those messages inform and do not hold
 * back the submit.
 */
import { ArrowRight, CircleCheck, Lock, Mail, Phone, UserRound } from "lucide-react";
import { useState } from "react";
import { isNativeApp } from "@/core/native";
import { useI18n } from "@/i18n/useI18n";
import type { Role } from "@/session/auth";
import { Button } from "@/ui/Button";
import { Checkbox } from "@/ui/fields/Checkbox";
import { PasswordField } from "@/ui/fields/PasswordField";
import { TextField } from "@/ui/fields/TextField";
import { ConsentCheckboxes } from "../ConsentCheckboxes";
import { PasswordStrength } from "../PasswordStrength";
import { isEmail } from "../signUpRules";
import { PORTALS } from "./portals";
import type { SignInFlow } from "./useSignIn";

interface AuthFormProps {
  flow: SignInFlow;
  /**
   * Chooses the placeholder of the sign-in name and whether the box for keeping the session shows:
   * that one needs the patient portal, a browser and sign-in mode. Sign-up ignores it.
   */
  portal: Role;
  /**
   * Handed on to the consent checkboxes, so it has a use in sign-up only.
   */
  onOpenDoc: (doc: "terms" | "privacy") => void;
}

/** Signs in, or creates a patient's account. */
export function AuthForm({ flow, portal, onOpenDoc }: AuthFormProps) {
  const { t } = useI18n();
  // While busy, the submit button drops its text and arrow; its aria-label stays, so that it still
  // has a name for screen readers.
  const { fields, edit, busy } = flow;
  // One state for both password fields: the switch belongs to the first, and the repeat field
  // follows by changing its type.
  const [shown, setShown] = useState(false);
  // Set when the sign-up email first loses focus and not reset while the form stays mounted. No
  // error disturbs the first typing, but later corrections are judged at each key.
  const [emailLeft, setEmailLeft] = useState(false);

  const isSignUp = flow.mode === "signUp";
  // Signing in also accepts a username, so the shape of an address is judged in sign-up only. An
  // empty field shows no message here, although it is required.
  const emailWrong = isSignUp && emailLeft && fields.email !== "" && !isEmail(fields.email);
  // Compared from the first key on: with the password "abcd", a repeat of "abc" is wrong and
  // "abcd" is right. Changing the password afterwards makes the repeat wrong again.
  const repeatWrong = fields.repeat !== "" && fields.repeat !== fields.password;
  // An empty repeat is neither wrong nor right, so neither the error nor the tick shows.
  const repeatRight = fields.repeat !== "" && !repeatWrong;
  // Keeps phone keyboards from capitalising or correcting names, addresses and a password shown as
  // plain text, where one changed letter matters.
  const asTyped = { autoCapitalize: "none", autoCorrect: "off", spellCheck: false };

  // Sign-up turns the browser's own checks off, so its submit handler runs even when required
  // fields are empty. In sign-in the browser stops an empty name or password first.
  return (
    <form onSubmit={flow.submitAuthForm} noValidate={isSignUp} className="flex flex-col gap-5">
      {isSignUp && (
        <TextField
          label={t("signup_full_name")}
          icon={UserRound}
          value={fields.fullName}
          onChange={(fullName) => edit({ fullName })}
          maxLength={120}
          autoComplete="name"
          placeholder={t("signup_full_name_ph")}
          autoFocus
        />
      )}
      {isSignUp ? (
        <TextField
          label={t("signup_email")}
          icon={Mail}
          value={fields.email}
          onChange={(email) => edit({ email })}
          onBlur={() => setEmailLeft(true)}
          error={emailWrong && t("signup_err_email")}
          inputMode="email"
          autoComplete="email"
          placeholder={t("signup_email_ph")}
          required
          {...asTyped}
        />
      ) : (
        <TextField
          label={t("username_email")}
          icon={UserRound}
          value={fields.email}
          onChange={(email) => edit({ email })}
          autoComplete="username"
          placeholder={t(PORTALS[portal].placeholder)}
          required
          autoFocus
          {...asTyped}
        />
      )}
      {isSignUp && (
        <TextField
          label={t("signup_phone")}
          icon={Phone}
          type="tel"
          value={fields.phone}
          onChange={(phone) => edit({ phone })}
          maxLength={30}
          autoComplete="tel"
          placeholder={t("signup_phone_ph")}
        />
      )}
      <div className="flex flex-col gap-3">
        <PasswordField
          label={t("password")}
          note={
            !isSignUp && (
              <button
                type="button"
                onClick={() => flow.show("forgot")}
                className="-mt-4 -mb-1.5 rounded-sm pt-4 pb-1.5 text-sm font-semibold text-brand hover:underline"
              >
                {t("forgot_link")}
              </button>
            )
          }
          icon={Lock}
          value={fields.password}
          onChange={(password) => edit({ password })}
          shown={shown}
          onShownChange={setShown}
          autoComplete={isSignUp ? "new-password" : "current-password"}
          placeholder="••••••••"
          required
        />
        {isSignUp && <PasswordStrength password={fields.password} t={t} />}
      </div>
      {isSignUp && (
        <>
          <TextField
            label={t("signup_confirm")}
            icon={Lock}
            type={shown ? "text" : "password"}
            value={fields.repeat}
            onChange={(repeat) => edit({ repeat })}
            error={repeatWrong && t("signup_err_match")}
            end={repeatRight && <CircleCheck size={20} aria-hidden className="me-3 text-success" />}
            autoComplete="new-password"
            placeholder="••••••••"
            {...asTyped}
          />
          <ConsentCheckboxes
            value={fields.consents}
            onChange={(consents) => edit({ consents })}
            onOpenDoc={onOpenDoc}
            withMarketing
          />
        </>
      )}
      {!isSignUp && portal === "patient" && !isNativeApp() && (
        <Checkbox
          checked={flow.keep}
          onChange={flow.setKeep}
          label={<span className="font-semibold">{t("auth_keep_session")}</span>}
          hint={t("auth_keep_session_hint")}
          className="-my-2.5"
        />
      )}
      <Button type="submit" size="lg" loading={busy} aria-label={t(isSignUp ? "create_account" : "login")}>
        {!busy && (
          <>
            {t(isSignUp ? "create_account" : "login")}
            <ArrowRight size={18} aria-hidden className="rtl:-scale-x-100" />
          </>
        )}
      </Button>
    </form>
  );
}
