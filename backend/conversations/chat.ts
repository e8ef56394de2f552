/*
 * Serves the chat between a doctor and a patient: conversations, messages, video calls, recordings
 * and reviews over HTTP, and live signals over a socket. The HTTP routes find a conversation
 * through ownConversations, so an id that belongs to others is answered like one that does not
 * exist. Stored messages go through postMessage, which also tells both sides, while serveChatLine
 * only relays frames and stores nothing. Both paths share the conversations and the open lines
 * kept for the services.
 */
import type { ConversationContact } from "@/conversations/chat/records";
import { type Api, type Ask, accountOf, bodyOf, formOf, refuse } from "../api";
import { listingOfDoctor } from "../doctor/profile/listings";
import type { Person } from "../people";
import { addReview } from "../search/reviews";
import type { Services } from "../services";
import { oneOf } from "../shapes";
import type { Line } from "../sockets";
import { newVideoRoom } from "../videoRooms";
import {
  conversationBetween,
  conversationsOf,
  postMessage,
  type StoredConversation,
  summaryOf,
} from "./conversations";
import { linesOf, sendTo } from "./lines";
import { addTranscription } from "./transcriptions";

const PATH = "/api/conversations";

/**
 * Compares the Person objects themselves, so the result holds the stored conversations, and what a
 * caller changes on them stays changed.
 */
function ownConversations(c: Ask) {
  const account = accountOf(c);
  return conversationsOf(c.var).filter(({ doctor, patient }) => account === doctor || account === patient);
}

/**
 * Both ids are compared as text, because one caller passes a path parameter and another a value
 * from a JSON body.
 */
const ownConversation = (c: Ask, wanted: unknown) =>
  ownConversations(c).find(({ id }) => String(id) === String(wanted)) ??
  refuse(404, "Esta conversación ya no existe.");

const asked = (c: Ask) => ownConversation(c, c.req.param("id"));

/**
 * Two conditions make someone a doctor's patient here: the doctor is verified, and the person
 * lists that doctor's id. An unverified doctor therefore gets an empty list and can open no new
 * conversation.
 */
const patientsOf = (c: Ask, doctor: Person) =>
  c.var.people.all.filter((person) => doctor.verified && person.doctors?.includes(doctor.id));

/**
 * Takes the first file under the field and ignores further ones. The form is handed back as well,
 * since callers read other fields from it and the body has already been consumed.
 */
async function uploaded(c: Ask, field: string) {
  const form = await formOf(c);
  return { form, file: form.files(field)[0] ?? refuse(422, "No has adjuntado ningún archivo.") };
}

export function chatRoutes(api: Api) {
  api.get(PATH, (c) => {
    const list = ownConversations(c).map((conversation) => summaryOf(c.var, conversation));
    // Moments are compared as text, newest first, which works because they are all written in the
    // same ISO form.
    return c.json(list.sort((one, other) => other.updated_at.localeCompare(one.updated_at)));
  });
  api.get(`${PATH}/features`, (c) => c.json({ video_calls: Boolean(accountOf(c).verified) }));
  api.get(`${PATH}/contacts`, (c) =>
    c.json(
      patientsOf(c, accountOf(c, "doctor"))
        .map(
          ({ id, role, fullName }) =>
            ({ user_id: id, role, full_name: fullName }) satisfies ConversationContact,
        )
        .sort((one, other) => one.full_name.localeCompare(other.full_name, "es")),
    ),
  );
  api.post(PATH, async (c) => {
    const doctor = accountOf(c, "doctor");
    const { patient_id } = await bodyOf(c, { patient_id: "id" });
    const patient =
      patientsOf(c, doctor).find(({ id }) => id === patient_id) ??
      refuse(404, "Este paciente no está en tu lista.");
    // Asking again for the same patient gives back the existing conversation, with no second entry
    // and no second CONVERSATION_CREATED.
    let conversation: StoredConversation | undefined = conversationBetween(c.var, doctor, patient);
    if (!conversation) {
      conversation = { id: c.var.ids.next(), doctor, patient, created_at: c.var.clock.stamp(), messages: [] };
      conversationsOf(c.var).push(conversation);
      sendTo(c.var, patient, { type: "CONVERSATION_CREATED" });
    }
    return c.json(summaryOf(c.var, conversation));
  });
  api.delete(`${PATH}/:id`, (c) => {
    const all = conversationsOf(c.var);
    // asked refuses an unknown id before splice runs. Without that, indexOf could give -1 and
    // splice would remove the last conversation of the list.
    all.splice(all.indexOf(asked(c)), 1);
    return c.body(null, 204);
  });

  api.get(`${PATH}/:id/messages`, (c) => {
    const { messages } = asked(c);
    const reader = accountOf(c);
    // Reading the list is what marks messages as read, and only those the other side sent. The
    // reader's own stay unread until the other person fetches them, which is what the unread
    // counts in summaryOf rely on.
    for (const message of messages) if (message.sender_id !== reader.id) message.is_read = true;
    return c.json(messages);
  });
  api.post(`${PATH}/:id/messages`, async (c) => {
    const conversation = asked(c);
    const { message: text = "" } = await bodyOf(c, { message: "string" });
    // Only the check trims: a message of mere spaces is refused, but other text is stored with its
    // spaces.
    if (!text.trim()) refuse(422, "Escribe un mensaje.");
    return c.json(postMessage(c.var, conversation, accountOf(c), { text }), 201);
  });
  api.post(`${PATH}/:id/messages/audio`, async (c) => {
    const conversation = asked(c);
    const { file } = await uploaded(c, "audio");
    // The brackets mark a text that stands for something else; summaryOf strips them for the list.
    const content = { text: "[Mensaje de Voz]", kind: "audio", file } as const;
    return c.json(postMessage(c.var, conversation, accountOf(c), content), 201);
  });
  api.post(`${PATH}/:id/messages/file`, async (c) => {
    const conversation = asked(c);
    const { form, file } = await uploaded(c, "file");
    // Any value other than "image", a missing one included, makes it a plain file.
    const kind = form.text("attachment_type") === "image" ? "image" : "file";
    return c.json(postMessage(c.var, conversation, accountOf(c), { kind, file }), 201);
  });

  api.post(`${PATH}/:id/video-call`, (c) => {
    // The role is checked before the conversation, so a patient is refused with 403 even in their
    // own conversation.
    const doctor = accountOf(c, "doctor");
    const conversation = asked(c);
    const room = newVideoRoom(c.var);
    postMessage(c.var, conversation, doctor, { kind: "video_call", text: "[Videollamada médica iniciada]" });
    // Only the patient is rung, on the socket. The doctor gets the same room as the answer to this
    // request.
    sendTo(c.var, conversation.patient, {
      type: "INCOMING_CALL",
      conversation_id: conversation.id,
      from_user: doctor.id,
      caller_name: doctor.fullName,
      ...room,
    });
    return c.json(room);
  });
  api.post(`${PATH}/:id/video-call/process-recording`, async (c) => {
    const conversation = asked(c);
    const { doctor, patient } = conversation;
    // A patient of this conversation passes asked, so the doctor has to be told apart here.
    if (accountOf(c) !== doctor) refuse(403, "Solo el médico puede grabar la consulta.");
    const { form, file: audio } = await uploaded(c, "audio_file");
    // Consent is checked before anything is posted or transcribed, so a refusal leaves no trace in
    // the conversation.
    if (form.text("consent") !== "true") refuse(422, "Falta el consentimiento del paciente.");
    postMessage(c.var, conversation, doctor, { kind: "video_call", text: "[Videollamada grabada]" });
    return c.json(addTranscription(c.var, { doctor, patient, service: "video", audio }), 201);
  });
}

export function chatReviewRoutes(api: Api) {
  // Gives only the ids of rated conversations; flatMap drops the others by returning an empty list
  // for them.
  api.get("/api/reviews/mine/conversations", (c) =>
    c.json(ownConversations(c).flatMap(({ id, rated }) => (rated ? [id] : []))),
  );
  api.post("/api/reviews/conversation", async (c) => {
    const patient = accountOf(c, "patient");
    const {
      conversation_id,
      rating = 0,
      comment = null,
    } = await bodyOf(c, { conversation_id: "id", rating: "number", comment: "string" });
    const conversation = ownConversation(c, conversation_id);
    // One review for each conversation: a second attempt ends here with 409.
    if (conversation.rated) refuse(409, "Ya has valorado a este médico.");
    const listing = listingOfDoctor(c.var, conversation.doctor) ?? refuse(404, "Médico no encontrado.");
    addReview(c.var, patient, { listing, appointment_id: null, rating, comment });
    // Set only after addReview has returned, so a review that was refused can be sent again.
    conversation.rated = true;
    return c.json({ ok: true }, 201);
  });
}

/**
 * INCOMING_CALL is not among them, because the video-call route sends that one itself.
 */
const RELAYED = oneOf("TYPING", "CALL_ACCEPTED", "CALL_REJECTED", "CALL_CANCELLED", "CALL_ENDED");

/** Passes typing and the signals of a call on, but only between two who have a conversation. */
export function serveChatLine(line: Line, services: Services) {
  const { account } = line;
  // One account can have several lines, one for each open tab or device. The line must leave the
  // set on closing, or later sends would still go to it.
  linesOf(services, account).add(line);
  line.onClose(() => linesOf(services, account).delete(line));
  line.onFrame(
    { action: RELAYED, target_user: "id", room_name: "string" },
    ({ action, target_user, room_name }) => {
      const target = services.people.byId(String(target_user));
      // An unknown target is undefined here and matches no conversation, so the frame is dropped
      // without an answer.
      const conversation = conversationBetween(services, account, target);
      if (!target || !conversation) return;
      // The sender's id comes from the line's own account and not from the frame, so no one can
      // write as somebody else.
      sendTo(services, target, {
        action,
        conversation_id: conversation.id,
        from_user: account.id,
        room_name,
      });
      // Only an answer to a call goes on to the loop. TYPING, CALL_CANCELLED and CALL_ENDED are
      // finished once relayed.
      if (action !== "CALL_ACCEPTED" && action !== "CALL_REJECTED") return;
      // It rings on each of their devices, and one has answered for all.
      for (const other of linesOf(services, account)) {
        // The line that answered is left out, or it would cancel the call it has just accepted.
        if (other !== line)
          other.send({ action: "CALL_CANCELLED", conversation_id: conversation.id, room_name });
      }
    },
  );
}
