import type { RecordId } from "@/core/ids";
import { type BackendAccess, requestList } from "@/core/request";

/** A recorded consultation with its transcript and its report. */
export interface CallTranscription {
  id: RecordId;
  /** "processing" or "failed"; anything else is completed. */
  status?: string;
  /** "presencial" is a consultation in person; anything else a video call. */
  service?: string;
  /** A doctor's personal recording has no patient. */
  patient_id?: RecordId;
  patient_name?: string;
  doctor_name?: string;
  /** A server time: UTC where it has no zone. */
  recorded_at?: string;
  /** The report: four headed sections, the AI's draft until the doctor approves it. */
  summary_text?: string;
  summary_approved?: boolean;
  transcript_text?: string;
  error_message?: string;
  has_recording?: boolean;
}

export const isProcessing = ({ status }: CallTranscription) => status === "processing";

export const isInPerson = ({ service }: Pick<CallTranscription, "service">) => service === "presencial";

/** The recordings of the doctor or the patient who asks, newest first. */
export const listCallTranscriptions = (access: BackendAccess) =>
  requestList<CallTranscription>(access, "/api/call-transcriptions", { query: { full: true } });
