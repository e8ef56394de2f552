/*
 * Keeps the conversations in memory and gives the rest of the chat its ways to find one, add to it
 * and sum it up. The list starts with the demonstration's conversations, built on messageOf just
 * as new messages are. postMessage is the way for a new message, since it stores it and also tells
 * both people. Conversations hold the Person objects themselves, and lookups compare those by
 * identity.
 */
import type { Conversation, ConversationMessage, MessageAttachment } from "@/conversations/chat/records";
import type { Wire } from "../api";
import { demoConversations } from "../demo/conversations";
import { DEMO_IDS } from "../demo/people";
import { demoSound } from "../demo/sound";
import { momentOf } from "../demo/when";
import { fileOf } from "../doctor/profile/profiles";
import { kept } from "../kept";
import { pdfOf } from "../pdf";
import type { Person } from "../people";
import type { Services } from "../services";
import { sendTo } from "./lines";

type Message = ConversationMessage & { message: string; created_at: string };

export interface StoredConversation {
  id: number;
  doctor: Person;
  patient: Person;
  created_at: string;
  /** Oldest first. */
  messages: Message[];
  /** The patient has rated the doctor for it. */
  rated?: boolean;
}

interface Content {
  text?: string;
  kind?: "image" | "audio" | "file" | "video_call";
  file?: File;
}

/**
 * Functions, so that a file is made only when a demonstration message needs it, and each such
 * message gets its own.
 */
const demoFiles = {
  audio: () => demoSound("nota-de-voz.wav", 6),
  file: () =>
    new File(
      [pdfOf("Pauta de tratamiento", ["Paracetamol 650 mg cada 8 horas si hay molestias."])],
      "Pauta.pdf",
      {
        type: "application/pdf",
      },
    ),
};

export const conversationsOf = kept((services): StoredConversation[] =>
  demoConversations.flatMap(({ patientId, lines }) => {
    const doctor = services.people.byId(DEMO_IDS.doctor);
    const patient = services.people.byId(patientId);
    // A conversation lacking either person is left out, so the rest of the code can count on both.
    if (!doctor || !patient) return [];
    const id = services.ids.next();
    // messageOf stamps a message as sent now and unread; the two fields after the spread replace
    // that with the demonstration's own moment and state.
    const messages = lines.map(({ from, when, text, attached, unread }) => ({
      ...messageOf(services, id, { doctor, patient }[from], {
        text,
        kind: attached,
        file: attached && demoFiles[attached](),
      }),
      created_at: momentOf(services.clock, when),
      is_read: !unread,
    }));
    // Each demonstration conversation needs at least one line, and the oldest must come first,
    // because the first message dates the conversation.
    return [{ id, doctor, patient, created_at: messages[0]!.created_at, messages }];
  }),
);

/**
 * The order of the two people does not matter. An undefined second person matches nothing, so
 * callers may pass on a failed lookup.
 */
export const conversationBetween = (services: Services, one: Person, other: Person | undefined) =>
  conversationsOf(services).find(
    ({ doctor, patient }) => (doctor === one && patient === other) || (doctor === other && patient === one),
  );

/**
 * Builds a message without storing it. A kind without a file, as for a video call, sets
 * attachment_type and leaves the attachments empty.
 */
function messageOf(services: Services, conversation_id: number, sender: Person, content: Content): Message {
  const { ids, files, clock } = services;
  const { text = "", kind, file } = content;
  const attachmentOf = (attached: File): MessageAttachment => ({
    id: ids.next(),
    attachment_type: kind,
    mime_type: attached.type,
    file_url: files.keep(attached),
    file_name: attached.name,
    file_size: attached.size,
  });
  return {
    id: ids.next(),
    conversation_id,
    sender_id: sender.id,
    message: text,
    created_at: clock.stamp(),
    is_read: false,
    attachment_type: kind,
    attachments: file ? [attachmentOf(file)] : [],
  };
}

/** Stores a message and brings it to both sides. */
export function postMessage(
  services: Services,
  conversation: StoredConversation,
  sender: Person,
  content: Content,
) {
  const message = messageOf(services, conversation.id, sender, content);
  conversation.messages.push(message);
  // The sender is told as well, so that their other open devices show the message too.
  for (const person of [conversation.doctor, conversation.patient]) {
    sendTo(services, person, { type: "NEW_MESSAGE", conversation_id: conversation.id, message });
  }
  return message;
}

/** A conversation as the list shows it. */
export function summaryOf(
  services: Services,
  { id, doctor, patient, created_at, messages }: StoredConversation,
) {
  const last = messages.at(-1);
  // Counts what the other side sent and this reader has not fetched. If the patient sent three
  // messages and one is read, the doctor has 2 unread and those three add none to the patient's
  // count.
  const unreadFor = (reader: Person) =>
    messages.filter(({ sender_id, is_read }) => sender_id !== reader.id && !is_read).length;
  // The preview drops enclosing brackets, so "[Mensaje de Voz]" reads "Mensaje de Voz", and an
  // empty text gives way to the first file's name. Without messages it is null, and updated_at
  // falls back to the creation.
  return {
    id,
    patient_id: patient.id,
    doctor_id: doctor.id,
    patient_name: patient.fullName,
    doctor_name: doctor.fullName,
    doctor: { specialty: fileOf(services, doctor).details.specialty },
    last_message: last ? last.message.replace(/^\[(.*)\]$/, "$1") || last.attachments?.[0]?.file_name : null,
    last_message_sender_id: last?.sender_id ?? null,
    created_at,
    updated_at: last?.created_at ?? created_at,
    doctor_unread_count: unreadFor(doctor),
    patient_unread_count: unreadFor(patient),
  } satisfies Wire<Conversation>;
}
