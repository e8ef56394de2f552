/*
 * Holds the HTTP calls behind the conversation screen. Those on conversations run through
 * `chatRequest`, which narrows the access to the signed-in person, logs a failure and passes it
 * on, so callers still have to handle the rejection. Posts to one conversation share the options
 * built by `postTo`. The recording upload narrows the access itself, while the two functions at
 * the end use the access just as they are given it.
 */
import { formOf, namedFile } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import {
  type BackendAccess,
  isAborted,
  listOf,
  ownAccess,
  type RequestOptions,
  request,
  requestJson,
  requestList,
} from "@/core/request";
import type {
  Conversation,
  ConversationContact,
  ConversationMessage,
  RecordedCall,
  VideoRoom,
} from "./records";

/** Conversations are always the signed-in person's own, also while a relative is acted for. */
async function chatRequest<T>(access: BackendAccess, path: string, trace: string, options?: RequestOptions) {
  // An aborted request is rethrown without a log entry, since it was given up and did not fail.
  try {
    return await requestJson<T>(ownAccess(access), `/api/conversations${path}`, options);
  } catch (error) {
    if (!isAborted(error)) console.warn(trace, error);
    throw error;
  }
}

/**
 * `params.id` belongs to the `:id` in the path; `content` carries either JSON or a form body.
 */
const postTo = (id: RecordId, content: Pick<RequestOptions, "json" | "body">) =>
  ({ method: "POST", params: { id }, ...content }) as const;

export const ChatApi = {
  // The list calls pass their answer through `listOf` before callers see it.
  getConversations: async (access: BackendAccess) =>
    listOf(await chatRequest<Conversation[]>(access, "", "[Chat] Error cargando conversaciones:")),

  getAvailableContacts: async (access: BackendAccess) =>
    listOf(
      await chatRequest<ConversationContact[]>(access, "/contacts", "[Chat] Error al obtener contactos:"),
    ),

  createConversation: (access: BackendAccess, patient_id: RecordId, doctor_id: RecordId) =>
    chatRequest<Conversation>(access, "", "[Chat] Error creando conversación:", {
      method: "POST",
      json: { patient_id, doctor_id },
    }),

  // Resolves without a value, so success shows only in the promise not rejecting.
  async deleteConversation(access: BackendAccess, id: RecordId) {
    const options = { method: "DELETE", params: { id } } as const;
    await chatRequest(access, "/:id", "[Chat] Error eliminando conversación:", options);
  },

  async getMessages(access: BackendAccess, id: RecordId) {
    const trace = "[Chat] Error cargando mensajes:";
    return listOf(
      await chatRequest<ConversationMessage[]>(access, "/:id/messages", trace, { params: { id } }),
    );
  },

  sendMessage(access: BackendAccess, id: RecordId, message: string) {
    const options = postTo(id, { json: { message } });
    return chatRequest<ConversationMessage>(
      access,
      "/:id/messages",
      "[Chat] Error enviando mensaje:",
      options,
    );
  },

  // The file name follows the recorded type: `audio/mp4` gives `voice_note.m4a`, anything without
  // "mp4" gives `.webm`. The optional chaining keeps a duration of 0 as "0"; a truthiness check
  // would lose it.
  sendAudioMessage(access: BackendAccess, id: RecordId, recording: Blob, seconds?: number) {
    const audio = namedFile(recording, `voice_note.${recording.type.includes("mp4") ? "m4a" : "webm"}`);
    const options = postTo(id, { body: formOf({ audio, duration: seconds?.toString() }) });
    return chatRequest<ConversationMessage>(
      access,
      "/:id/messages/audio",
      "[Chat] Error enviando audio:",
      options,
    );
  },

  // The kind travels as `attachment_type` beside the file; without one the upload counts as a
  // plain file.
  sendFileMessage(access: BackendAccess, id: RecordId, file: File, kind: "file" | "image" = "file") {
    const options = postTo(id, { body: formOf({ file, attachment_type: kind }) });
    return chatRequest<ConversationMessage>(
      access,
      "/:id/messages/file",
      "[Chat] Error enviando archivo:",
      options,
    );
  },

  // The answer may be empty, so callers must be ready for no room.
  startVideoCall(access: BackendAccess, id: RecordId) {
    const trace = "[Chat] Error iniciando videollamada:";
    return chatRequest<VideoRoom | undefined>(access, "/:id/video-call", trace, postTo(id, { json: {} }));
  },

  // Takes the whole `RecordedCall`, because `useUnsentRecordings` finds the recording to drop by
  // the identity of this argument. Every upload states consent as "true".
  async processCallRecording(access: BackendAccess, { conversationId: id, audio }: RecordedCall) {
    const body = formOf({ audio_file: namedFile(audio, "video-call-recording.webm"), consent: "true" });
    await request(
      ownAccess(access),
      "/api/conversations/:id/video-call/process-recording",
      postTo(id, { body }),
    );
  },
};

/**
 * `video_calls` is optional, so a missing flag has to be told apart from false by the caller.
 */
export const getChatFeatures = (access: BackendAccess) =>
  requestJson<{ video_calls?: boolean }>(access, "/api/conversations/features");

export const listRatedConversations = (access: BackendAccess) =>
  requestList<RecordId>(access, "/api/reviews/mine/conversations");
