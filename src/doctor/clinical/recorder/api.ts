import { formOf, namedFile } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, request } from "@/core/request";

export interface FinishedRecording {
  audio: Blob;
  patientId?: RecordId;
  /** That patient has agreed to be recorded. */
  consent: boolean;
}

export function uploadRecording(access: BackendAccess, { audio, consent, patientId }: FinishedRecording) {
  const body = formOf({
    audio_file: namedFile(audio, audio.type.includes("mp4") ? "consulta.m4a" : "consulta.webm"),
    consent: String(consent),
    patient_id: patientId?.toString(),
  });
  return request(access, "/api/call-transcriptions/in-person", { method: "POST", body });
}
