import { RequestError } from "@/core/request";
import type { AssistantChatRequest } from "@/health/assistant";
import { type DocumentUploadResult, unreadFiles } from "@/health/documents";
import type { Translate } from "@/i18n/lookup";
import { type AssistantMessage, type ChatAttachment, type SentFiles, wordsOf } from "./conversation";

/** The patient's message: the words, or what somebody means who sends files without any. */
export function questionOf(words: string, attached: ChatAttachment[], t: Translate): AssistantMessage {
  return {
    type: "user",
    text: words.trim() || promptFor(attached, t),
    attachments: attached.map(({ name, type, previewUrl }) => ({ name, type, previewUrl })),
    image: attached.find(({ type }) => type === "image")?.previewUrl,
    pdf: attached.some(({ type }) => type === "pdf"),
  };
}

function promptFor(attached: ChatAttachment[], t: Translate): string {
  if (attached.some(({ type }) => type === "pdf")) return t("app_por_favor_explicame_este_documento");
  if (attached.length === 1) return t("app_por_favor_explicame_los_siguientes_2");
  return t("app_por_favor_analiza_y_explicame");
}

/** A document's text, as it follows a question on its way to the assistant. */
export const reportBlock = (text: string) =>
  `\n\n--- INICIO DEL REPORTE ---\n${text}\n--- FIN DEL REPORTE ---`;

/** The conversation as the assistant reads it. The report belongs to the last question, and to this request only. */
export function requestMessages(
  conversation: AssistantMessage[],
  report: string,
): AssistantChatRequest["messages"] {
  return conversation.map((message, position) => {
    const fromPatient = message.type === "user";
    const isNew = position === conversation.length - 1;
    const document = isNew ? report : fromPatient ? (message.docContext ?? "") : "";
    return { role: fromPatient ? "user" : "assistant", content: wordsOf(message) + document };
  });
}

/** What the answer must not seem to cover; "" when every file was read. */
export const unreadNotice = (read: DocumentUploadResult, t: Translate) =>
  unreadFiles(read)
    .map((name) => `\u26A0\uFE0F ${name}: ${t("text_extraction_failed")}\n\n`)
    .join("");

export function readingNotice(files: number, t: Translate): AssistantMessage {
  const text =
    files === 1 ? t("analyzing_ocr") : t("app_analizando_archivos_adjuntos_con_ocr", { length: files });
  return { type: "ai", text, passing: true };
}

/** What the backend gives as the reason of a refusal; anything but a text as its JSON. */
function reasonOf(error: RequestError): string | undefined {
  const detail = (error.body as { detail?: unknown } | undefined)?.detail;
  if (!detail) return undefined;
  return typeof detail === "string" ? detail : JSON.stringify(detail);
}

export function uploadFailure(error: RequestError, t: Translate): string {
  return t("app_fallo_al_analizar_los_archivos", { errText: reasonOf(error) ?? t("error_unknown") });
}

export function answerFailure(error: RequestError, t: Translate): string {
  const reason = reasonOf(error);
  if (reason && error.status !== 401) return reason;
  if (error.status === 403) return t("app_no_tienes_permiso_para_acceder");
  if (error.status !== 429) return t("app_error_network");
  return error.retryAfter === undefined
    ? t("app_demasiadas_solicitudes_por_favor_esp_2")
    : t("app_demasiadas_solicitudes_por_favor_esp", { retryAfter: error.retryAfter });
}

/** Some platforms and proxies tell a lost connection in words alone. */
const LOST_CONNECTION = /network|fetch|load failed|connection/i;

/** What stands in place of an answer that did not come, with what a retry needs. */
export function errorNotice(
  error: unknown,
  explain: (refusal: RequestError, t: Translate) => string,
  conversation: AssistantMessage[],
  files: SentFiles,
  t: Translate,
): AssistantMessage {
  // Anything but a refusal is a line that broke, before the answer or in the middle of it.
  const refusal = error instanceof RequestError && error.status > 0 ? explain(error, t) : undefined;
  return {
    type: "ai",
    isError: true,
    text: refusal && !LOST_CONNECTION.test(refusal) ? `\u26A0\uFE0F ${refusal}` : t("chat_network_error"),
    retryText: conversation.at(-1)?.text,
    retryFrom: conversation.length - 1,
    retryFiles: files.attached.length > 0 ? files : undefined,
  };
}
