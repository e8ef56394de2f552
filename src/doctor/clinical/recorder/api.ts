import { formOf, namedFile } from "@/core/formData";
import { type BackendAccess, request } from "@/core/request";
import type { DoctorPatient } from "@/doctor/workspace/api";

export interface FinishedRecording {
  audio: Blob;
  patient?: DoctorPatient;
  /** That patient has agreed to be recorded. */
  consent: boolean;
}

export function uploadRecording(access: BackendAccess, { audio, consent, patient }: FinishedRecording) {
  const body = formOf({
    audio_file: namedFile(audio, audio.type.includes("mp4") ? "consulta.m4a" : "consulta.webm"),
    consent: String(consent),
    patient_id: patient?.user_id.toString(),
  });
  return request(access, "/api/call-transcriptions/in-person", { method: "POST", body });
}
