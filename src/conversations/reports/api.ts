/*
 * Holds the requests about one recorded call: saving, replacing and approving its report, finding
 * its audio and downloading its files. The three changes go through one helper and give back only
 * a part of a record, which useReportChanges hands on to the list. Downloads end in a saved file
 * and give nothing back.
 */
import { safeWebAddress } from "@/core/addresses";
import { saveFile } from "@/core/files";
import { formOf } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, type RequestOptions, requestFile, requestJson } from "@/core/request";
import type { CallTranscription } from "../callTranscriptions";

/**
 * The :id stands for the id that each request passes in its params.
 */
const RECORD = "/api/call-transcriptions/:id";

/** The answer is laid over the record that is on screen. */
const change = (access: BackendAccess, id: RecordId, step: string, options: RequestOptions) =>
  requestJson<Partial<CallTranscription>>(access, RECORD + step, {
    params: { id },
    keepNulls: true,
    ...options,
  });

export const saveReport = (access: BackendAccess, id: RecordId, summary_text: string) =>
  change(access, id, "", { method: "PUT", json: { summary_text } });

/**
 * Sends the file as a form under the field name "file", not as JSON like the other two changes.
 */
export function uploadReportWord(access: BackendAccess, id: RecordId, file: File) {
  const body = formOf({ file });
  return change(access, id, "/report.docx", { method: "POST", body });
}

export const approveReport = (access: BackendAccess, id: RecordId) =>
  change(access, id, "/approve", { method: "POST", json: { attest: true } });

/**
 * The address comes from the backend and goes through safeWebAddress, together with the API's own
 * address, before a caller gets it.
 */
export async function getAudioAddress(access: BackendAccess, id: RecordId) {
  const { url } = await requestJson<{ url?: string }>(access, `${RECORD}/audio`, { params: { id } });
  return safeWebAddress(url, access.apiUrl);
}

/**
 * For each kind, the name under which the backend serves the file, and the parts of the name it
 * gets on the device.
 */
const ReportFiles = {
  "clinical-report": { served: "clinical-report.pdf", stem: "informe-medico", extension: "pdf" },
  transcript: { served: "transcript.pdf", stem: "transcripcion", extension: "pdf" },
  report: { served: "report.txt", stem: "informe-y-transcripcion", extension: "txt" },
  word: { served: "clinical-report.docx", stem: "informe-medico", extension: "docx" },
};

export type ReportFileKind = keyof typeof ReportFiles;

/**
 * For id 7 and kind "word" this requests clinical-report.docx of that record and saves it as
 * informe-medico-7.docx. The id in the name keeps the files of two records apart. When the request
 * fails, nothing is saved and the error reaches the caller.
 */
export async function downloadReportFile(access: BackendAccess, id: RecordId, kind: ReportFileKind) {
  const { served, stem, extension } = ReportFiles[kind];
  saveFile(
    await requestFile(access, `${RECORD}/${served}`, { params: { id } }),
    `${stem}-${id}.${extension}`,
  );
}
