import { type FormEvent, type SetStateAction, useEffect, useEffectEvent, useState } from "react";
import type { PatientProfile } from "@/health/patientProfile";

type ProfileFields = Partial<PatientProfile>;

export interface RootProfile {
  /** None until this person's profile has been read: only then may it be edited, shared or printed. */
  patientProfile?: PatientProfile;
  setPatientProfile: (change: SetStateAction<PatientProfile>) => void;
  /** Answers whether the record is stored now; a failure has been told. */
  savePatientProfile: (event: FormEvent) => Promise<boolean>;
}

/**
 * The form writes into the root's copy, which other screens show, print and save. So what it has overwritten is
 * remembered, and put back however the form is left without saving. Give each person a screen of their own.
 */
export function useProfileEditing({ patientProfile, setPatientProfile, savePatientProfile }: RootProfile) {
  /** None while the form is closed. */
  const [overwritten, setOverwritten] = useState<ProfileFields>();
  const [saving, setSaving] = useState(false);

  const write = (fields: ProfileFields) => setPatientProfile((now) => ({ ...now, ...fields }));
  function restore() {
    if (overwritten) write(overwritten);
  }
  const leave = useEffectEvent(restore);
  useEffect(() => () => leave(), []);

  return {
    editing: overwritten !== undefined,
    saving,
    /** The profile without what has only been typed. */
    stored: patientProfile && { ...patientProfile, ...overwritten },
    write,
    open: () => setOverwritten({}),
    cancel() {
      restore();
      setOverwritten(undefined);
    },
    change(field: keyof PatientProfile, value: string) {
      setOverwritten((earlier) => ({ [field]: patientProfile?.[field], ...earlier }));
      write({ [field]: value });
    },
    async save(event: FormEvent) {
      event.preventDefault();
      setSaving(true);
      const saved = await savePatientProfile(event);
      setSaving(false);
      if (saved) setOverwritten(undefined);
    },
  };
}
