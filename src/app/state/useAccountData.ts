import { type FormEvent, type SetStateAction, useCallback, useEffect, useEffectEvent, useRef } from "react";
import { notify } from "@/core/notify";
import { type BackendAccess, RequestError, requestJson } from "@/core/request";
import { isSignedInAs } from "@/core/token";
import { EMPTY_PATIENT_PROFILE, type PatientProfile } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { useLoad } from "@/session/useLoad";

const getCurrentUser = (access: BackendAccess) => requestJson<{ username?: string }>(access, "/api/auth/me");

/** A patient without a stored record has an empty one; any other failure is no record at all. */
async function getPatientProfile(access: BackendAccess): Promise<PatientProfile> {
  try {
    const stored = await requestJson<Partial<PatientProfile> | undefined>(access, "/api/patient/profile", {
      keepNulls: true,
    });
    return { ...EMPTY_PATIENT_PROFILE, ...stored };
  } catch (error) {
    if (error instanceof RequestError && error.status === 404) return EMPTY_PATIENT_PROFILE;
    throw error;
  }
}

interface AccountDataInput {
  access: BackendAccess;
  token?: string;
  /** Signed in, and the person to act for is chosen. */
  active: boolean;
  isPatient: boolean;
  actsForRelative: boolean;
  onSignedOut: () => void;
  /** The relative no longer shares the record. */
  onRelativeGone: () => void;
}

export interface AccountData {
  username?: string;
  patientProfile?: PatientProfile;
  /** This person's profile was read, so it may be edited and saved. */
  profileLoaded: boolean;
  /** Reads the record again. One that can't be read stays as it was. */
  loadPatientProfile: () => Promise<void>;
  setPatientProfile: (change: SetStateAction<PatientProfile>) => void;
  /** Answers whether the record is stored now; a failure has been told. */
  savePatientProfile: (event: FormEvent) => Promise<boolean>;
}

/** Who is signed in, and the patient record that several screens share. */
export function useAccountData(input: AccountDataInput): AccountData {
  const { access, token, active, isPatient, actsForRelative, onSignedOut, onRelativeGone } = input;
  const { t } = useI18n();
  const user = useLoad(active ? access : undefined, getCurrentUser);
  const profile = useLoad(active && isPatient ? access : undefined, getPatientProfile);
  const current = useCurrent(access);

  // A new token is checked; the profile stays, since somebody may be editing it.
  const checked = useRef(token);
  const { reload: reloadUser } = user;
  useEffect(() => {
    if (token && checked.current && checked.current !== token) reloadUser();
    checked.current = token;
  }, [token, reloadUser]);

  const signedOut = user.status === "failed" && user.error.status === 401;
  const signOut = useEffectEvent(onSignedOut);
  useEffect(() => {
    if (signedOut) signOut();
  }, [signedOut]);

  const relativeGone = actsForRelative && profile.status === "failed" && profile.error.status === 403;
  const leaveRelative = useEffectEvent(onRelativeGone);
  useEffect(() => {
    if (relativeGone) leaveRelative();
  }, [relativeGone]);

  const record = profile.status === "ready" ? profile.data : undefined;
  const replace = profile.status === "ready" ? profile.replace : undefined;
  const edits = useRef(0);
  const setPatientProfile = useCallback(
    (change: SetStateAction<PatientProfile>) => {
      edits.current++;
      replace?.(change);
    },
    [replace],
  );

  async function loadPatientProfile() {
    if (!replace) return profile.reload();
    const signal = current();
    const before = edits.current;
    try {
      const next = await getPatientProfile({ ...access, signal });
      // What has been typed meanwhile is newer than the answer.
      if (!signal.aborted && edits.current === before) replace(next);
    } catch (error) {
      if (signal.aborted) return;
      if (actsForRelative && error instanceof RequestError && error.status === 403) onRelativeGone();
      else console.error("Error loading patient profile:", error);
    }
  }

  async function savePatientProfile(event: FormEvent) {
    event.preventDefault();
    const signal = current();
    try {
      // What was never read is never written over.
      if (!record) throw new Error("The profile is not loaded");
      await requestJson(access, "/api/patient/profile", { method: "POST", json: record });
      if (signal.aborted) return true;
      notify(t("app_historial_medico_guardado_con_exito"), "success");
      void loadPatientProfile();
      return true;
    } catch (error) {
      console.error("Error saving patient profile:", error);
      const reason = (error instanceof RequestError && error.detail) || t("health_save_error");
      if (!signal.aborted) notify(reason, "error");
      // Somebody else's record is open by now: the message says whose could not be stored.
      else if (token && isSignedInAs(token)) notify(`${record?.full_name}: ${reason}`, "error");
      return false;
    }
  }

  return {
    username: user.status === "ready" ? user.data?.username : undefined,
    patientProfile: record,
    profileLoaded: record !== undefined,
    loadPatientProfile,
    setPatientProfile,
    savePatientProfile,
  };
}
