import { ageOn, parseDocDate } from "@/core/dates";
import type { DoctorPatient } from "@/doctor/workspace/api";
import type { PatientContext, SoapNoteResult } from "./api";

/** Whom a note is about, in the words of the form. */
export interface NotePatient {
  /** Of the doctor's list; nothing for somebody typed in by hand. */
  patientId?: string;
  name: string;
  age: string;
  gender: string;
}

export interface VitalSigns {
  bp: string;
  hr: string;
  temp: string;
  spo2: string;
}

/** Everything of one visit that the scribe holds. */
export interface Consultation {
  patient: NotePatient;
  vitalSigns: VitalSigns;
  notes: string;
  result?: SoapNoteResult;
  /** Whom notes and result are about, once another patient has been chosen over them. */
  writtenFor?: NotePatient;
}

const nobody: NotePatient = { name: "", age: "", gender: "" };
const notMeasured: VitalSigns = { bp: "", hr: "", temp: "", spo2: "" };

function notePatientOf({ user_id, full_name, date_of_birth, gender }: DoctorPatient): NotePatient {
  const age = date_of_birth ? ageOn(new Date(), parseDocDate(date_of_birth)) : undefined;
  return {
    patientId: String(user_id),
    name: full_name ?? "",
    age: age === undefined ? "" : String(age),
    gender: gender ?? "",
  };
}

export function newConsultation(patient?: DoctorPatient): Consultation {
  return { patient: patient ? notePatientOf(patient) : nobody, vitalSigns: notMeasured, notes: "" };
}

/** Starts over. A chosen patient stays; one typed in by hand goes too. */
export function clearedConsultation({ patient }: Consultation, patientGiven: boolean): Consultation {
  return { ...newConsultation(), patient: patientGiven ? patient : nobody };
}

const isBegun = ({ notes, result, vitalSigns }: Consultation) =>
  Boolean(notes.trim() || result || Object.values(vitalSigns).some(Boolean));

/** The doctor writes. Once everything of an earlier patient is gone, the page belongs to the chosen one. */
export function withChange(consultation: Consultation, change: Partial<Consultation>): Consultation {
  const next = { ...consultation, ...change };
  return isBegun(next) ? next : { ...next, writtenFor: undefined };
}

/**
 * The doctor has chosen another patient. Notes and result stay until "new note", but remember whom they are
 * about: nothing of one patient may be printed under another one's name.
 */
export function withPatient(consultation: Consultation, chosen: DoctorPatient): Consultation {
  const { patient, writtenFor } = consultation;
  const next = notePatientOf(chosen);
  if (next.patientId === patient.patientId) return consultation;

  const about = writtenFor ?? (patient.patientId ? patient : undefined);
  if (!isBegun(consultation)) return { ...consultation, patient: next, writtenFor: undefined };
  if (about && about.patientId === next.patientId)
    return { ...consultation, patient: about, writtenFor: undefined };
  return { ...consultation, patient: next, writtenFor: about };
}

/** A note has arrived. It stays that of the patient whom it was asked for, whoever is chosen by now. */
export function withResult(
  consultation: Consultation,
  result: SoapNoteResult,
  askedFor: NotePatient,
): Consultation {
  const isChosen = askedFor.patientId === consultation.patient.patientId;
  return { ...consultation, result, writtenFor: isChosen ? undefined : askedFor };
}

/** What the backend is told about the patient: nothing for an empty field. */
export function patientContext({ patient, vitalSigns }: Consultation): PatientContext {
  const { bp, hr, temp, spo2 } = vitalSigns;
  return {
    patient_name: patient.name || undefined,
    patient_age: patient.age ? Number.parseInt(patient.age, 10) : undefined,
    patient_gender: patient.gender || undefined,
    vital_signs: {
      bp: bp || undefined,
      hr: hr || undefined,
      temp: temp || undefined,
      spo2: spo2 || undefined,
    },
  };
}
