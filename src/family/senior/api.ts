import { formOf, namedFile } from "@/core/formData";
import { type BackendAccess, requestFile, requestJson } from "@/core/request";

export interface Transcription {
  transcript?: string;
}

/** Empty when nothing was understood. */
export async function transcribeRecording(access: BackendAccess, recording: Blob, language: string) {
  const body = formOf({ audio: namedFile(recording, "voz.webm"), language });
  const answer = await requestJson<Transcription | undefined>(access, "/api/transcribe", {
    method: "POST",
    body,
  });
  return answer?.transcript?.trim() ?? "";
}

/** A sentence in the backend's voice. It never fails: without it, the browser's voice speaks. */
export async function fetchSpeech(access: BackendAccess, sentence: string, language: string) {
  const json = { text: sentence.slice(0, 1500), language };
  const audio = await requestFile(access, "/api/tts", { method: "POST", json }).catch(() => undefined);
  return audio?.size ? audio : undefined;
}
