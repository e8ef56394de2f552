import { type BackendAccess, request } from "@/core/request";

export interface FinishedRecording {
  audio: Blob;
  patientId?: string | number;
  /** That patient has agreed to be recorded. */
  consent: boolean;
}

export function uploadRecording(access: BackendAccess, { audio, consent, patientId }: FinishedRecording) {
  const body = new FormData();
  body.append("audio_file", audio, audio.type.includes("mp4") ? "consulta.m4a" : "consulta.webm");
  body.append("consent", String(consent));
  if (patientId !== undefined) body.append("patient_id", String(patientId));
  return request(access, "/api/call-transcriptions/in-person", { method: "POST", body });
}
