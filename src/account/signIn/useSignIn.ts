import { type FormEvent, useState } from "react";
import { isFamiliaFlavor } from "@/core/flavour";
import { isNativeApp, nativeBridge } from "@/core/native";
import { type BackendAccess, isRefusal, type RequestError } from "@/core/request";
import { setKeepSignedIn } from "@/core/token";
import { useI18n } from "@/i18n/useI18n";
import type { Role } from "@/session/auth";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { allConsentsGiven, EMPTY_CONSENTS } from "../consents";
import { startOnboarding } from "../firstVisit";
import { isEmail, type SignUpFields, validateSignUp } from "../signUpRules";
import { admit } from "./admission";
import {
  type AuthResult,
  getGoogleClientId,
  requestResetLink,
  signIn,
  signInWithGoogle,
  signUp,
} from "./api";

export type Mode = "signIn" | "signUp";

/** A Google account that has none here yet and must accept the terms first. */
export interface NewGoogleAccount {
  credential: string;
  name?: string;
  email?: string;
}

const EMPTY_FIELDS: SignUpFields = {
  fullName: "",
  email: "",
  phone: "",
  password: "",
  repeat: "",
  consents: EMPTY_CONSENTS,
};

export type SignInFlow = ReturnType<typeof useSignIn>;

/** The state and the operations of the sign-in screen. What was typed survives a change of portal or form. */
export function useSignIn(apiUrl: string, onLogin: (token: string, role: Role) => void) {
  const { t } = useI18n();
  const access = { apiUrl, authHeaders: {} };
  // Without an answer Google sign-in is not offered; nobody asked for it yet.
  const googleClientId = shownOf(useLoad(access, getGoogleClientId));
  const [portal, setPortal] = useState<Role | undefined>(isFamiliaFlavor() ? "patient" : undefined);
  const [mode, setMode] = useState<Mode>("signIn");
  /** What stands in place of the sign-in or sign-up form. */
  const [detour, setDetour] = useState<"forgot" | NewGoogleAccount>();
  const [fields, setFields] = useState(EMPTY_FIELDS);
  const [keep, setKeep] = useState(false);
  const [error, setError] = useState<{ message: string; at: number }>();
  const [resetSent, setResetSent] = useState(false);

  /** Each refusal counts: the same message is read out and brought into view again. */
  const fail = (message: string) => setError({ message, at: Date.now() });

  function edit(changes: Partial<SignUpFields>) {
    setFields((now) => ({ ...now, ...changes }));
    // A refused user name or password is being corrected: its message stays to be read.
    const correctsSignIn = "password" in changes || ("email" in changes && detour !== "forgot");
    if (!correctsSignIn) setError(undefined);
  }

  /** Opens another form. */
  function show(next: Mode | "forgot" | NewGoogleAccount) {
    setError(undefined);
    setResetSent(false);
    if (next === "signIn" || next === "signUp") {
      setMode(next);
      setDetour(undefined);
    } else {
      setDetour(next);
    }
  }

  function choosePortal(next: Role | undefined) {
    show("signIn");
    setPortal(next);
  }

  /** All forms tell their failures in the one place above them. */
  const told = (explain: (refusal: RequestError) => string) => ({
    failure: () => "",
    onFailed: (error: RequestError) => fail(isRefusal(error) ? explain(error) : t("server_connection_error")),
  });
  const byForm = useAction(
    access,
    (access: BackendAccess, isNew: boolean) =>
      isNew ? signUp(access, fields) : signIn(access, fields.email, fields.password),
    {
      ...told((refusal) =>
        refusal.body === undefined ? t("server_connection_error") : (firstDetail(refusal) ?? t("auth_error")),
      ),
      onDone: finishSignIn,
    },
  );
  const byGoogle = useAction(access, signInWithGoogle, {
    ...told((refusal) => refusal.detail ?? t("google_error")),
    onDone: (answer, credential) => {
      if (!answer.needs_terms) finishSignIn(answer, Boolean(answer.is_new));
      else if (portal === "patient") setDetour({ credential, name: answer.name, email: answer.email });
    },
  });
  const resetLink = useAction(access, requestResetLink, {
    ...told((refusal) => refusal.detail ?? t("server_connection_error")),
    onDone: () => setResetSent(true),
  });

  /** An answer is judged by what is chosen when it arrives, not when the form was sent. */
  function finishSignIn(answer: AuthResult, isNew: boolean) {
    const admission = admit(answer, portal);
    if ("error" in admission) return fail(t(admission.error));
    if (isNew) startOnboarding();
    const isPatient = admission.role === "patient" && answer.role !== "admin";
    setKeepSignedIn(keep && isPatient && !isNativeApp());
    onLogin(admission.token, admission.role);
  }

  function submitAuthForm(event: FormEvent) {
    event.preventDefault();
    const isNew = mode === "signUp";
    const problem = isNew && validateSignUp(fields);
    if (problem) return fail(t(problem));
    setError(undefined);
    return byForm.run(isNew);
  }

  function signInWithGoogleCredential(credential: string, withConsent = false) {
    if (withConsent && !allConsentsGiven(fields.consents)) return fail(t("consent_err_all"));
    setError(undefined);
    return byGoogle.run(credential, withConsent ? fields.consents : undefined);
  }

  async function nativeGoogleSignIn() {
    setError(undefined);
    try {
      const { googleSignIn } = await nativeBridge();
      await googleSignIn.initialize(googleClientId!);
      const credential = await googleSignIn.signIn();
      if (credential) await signInWithGoogleCredential(credential);
      else fail(t("google_error"));
    } catch (failure) {
      const reason = (failure as Error | undefined)?.message || String(failure);
      if (!/cancel/i.test(reason)) fail(t("google_error"));
    }
  }

  function sendResetLink(event: FormEvent) {
    event.preventDefault();
    if (!isEmail(fields.email)) return fail(t("signup_err_email"));
    setError(undefined);
    return resetLink.run(fields.email);
  }

  return {
    portal,
    mode,
    detour,
    fields,
    keep,
    googleClientId,
    busy: byForm.busy || byGoogle.busy || resetLink.busy,
    error,
    resetSent,
    choosePortal,
    show,
    edit,
    setKeep,
    submitAuthForm,
    signInWithGoogleCredential,
    nativeGoogleSignIn,
    sendResetLink,
  };
}

/** The backend's message, or the first of its list of field errors. */
function firstDetail(refusal: RequestError): string | undefined {
  const detail = (refusal.body as { detail?: unknown } | null)?.detail;
  const message = Array.isArray(detail) ? detail[0]?.msg : detail;
  return typeof message === "string" && message.trim() ? message : undefined;
}
