/*
 * Keeps the patient's conversation with the assistant and runs everything that changes it:
 * sending, retrying, loading, deleting and following up on a document. Long work takes a turn and
 * gets an abort signal from it; after each wait the code checks that signal before it writes, so
 * that a turn that was called off changes nothing. A question first has its documents read, then
 * goes to the assistant with the conversation so far, and the answer streams into a growing text.
 * Failures become a message in the conversation that can carry what a retry needs.
 */
import { type FormEvent, useState } from "react";
import { useNavigate } from "react-router";
import { personOf } from "@/core/identity";
import { notify } from "@/core/notify";
import { type BackendAccess, isRefusal } from "@/core/request";
import { readTextStream } from "@/core/streams";
import { askAssistant } from "@/health/assistant";
import { uploadDocuments } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useDraft } from "@/session/useDraft";
import { GrowingText } from "@/ui/text/growingText";
import { deleteSession, getMessages, startSession } from "./chat/api";
import { type Assistant, type AssistantMessage, type SentFiles, wordsOf } from "./chat/conversation";
import {
  answerFailure,
  errorNotice,
  questionOf,
  readingNotice,
  reportBlock,
  requestMessages,
  unreadNotice,
  uploadFailure,
} from "./chat/question";
import { forgetStoredConversation, readStoredConversation } from "./chat/storedConversation";
import { useAttachments } from "./chat/useAttachments";
import { useSessionList } from "./chat/useSessionList";
import { type OpenConversation, useStoredCopy } from "./chat/useStoredCopy";
import { useTurn } from "./chat/useTurn";

interface AssistantInput {
  access: BackendAccess;
  /** Signed in as a patient, with the person to act for chosen. */
  active: boolean;
  /** The backend has answered 401: the session may have ended. */
  onUnauthorized: () => void;
  /**
   * Awaited between the reading of documents and the question, so the question waits for it.
   */
  reloadPatientProfile: () => Promise<void>;
}

export interface AssistantState extends Assistant {
  /** Starts a conversation about a document and opens the chat. */
  onAskFollowUp: (answer?: string, documentName?: string, documentText?: string, question?: string) => void;
  /** Another person is acted for: nothing of the conversation stays. */
  clear: () => void;
  /** Signed out: nothing stays at all. */
  clearEverything: () => void;
}

/** The patient's assistant, kept by the root so that a conversation outlives its screen. */
export function useAssistant(input: AssistantInput): AssistantState {
  const { access, active, onUnauthorized, reloadPatientProfile } = input;
  const { t, language, country } = useI18n();
  const navigate = useNavigate();
  const person = personOf(access.authHeaders);
  const { takeAttachments, forgetAttachments, ...files } = useAttachments(person);
  const { sessions, reloadSessions, dropSession } = useSessionList(active ? access : undefined);
  // Passed as a function, so the stored conversation is read on the first render only.
  const [conversation, setConversation] = useState<OpenConversation>(readStoredConversation);
  const [inputMessage, setInputMessage, forgetInputs] = useDraft(person, "");
  const turn = useTurn();
  useStoredCopy(conversation, t);

  // Leaves the typed text alone, which is why clear calls this and not startNewSession.
  function empty() {
    turn.stop();
    setConversation({ messages: [] });
  }

  function startNewSession() {
    empty();
    setInputMessage("");
  }

  async function loadSession(id: string) {
    const signal = turn.begin();
    // The id is set before the messages arrive, so the chosen session is marked as current at
    // once. If loading fails, it stays open without messages.
    setConversation({ id, messages: [] });
    try {
      const messages = await getMessages({ ...access, signal }, id);
      if (!signal.aborted) setConversation({ id, messages });
    } catch (error) {
      if (signal.aborted) return;
      if (isRefusal(error, 401)) onUnauthorized();
      console.error("Error loading session messages:", error);
      notify(t("mchat_err_load_msgs"), "error");
    } finally {
      turn.end(signal);
    }
  }

  const deletion = useAction(access, deleteSession, {
    repeat: "parallel",
    failure: { otherwise: "mchat_err_delete", detail: "ignored" },
    onDone: (_answer, id) => {
      dropSession(id);
      // Only the open conversation is replaced; deleting another one leaves the screen as it is.
      if (conversation.id === id) startNewSession();
    },
    recheck: reloadSessions,
  });

  function handleSend(event?: FormEvent, text?: string) {
    event?.preventDefault();
    // An empty text falls back to the input field. Attachments alone are enough to send, even
    // without words.
    const words = text || inputMessage;
    if (turn.isTaken() || (!words.trim() && files.attachments.length === 0)) return;
    setInputMessage("");
    void ask(words, conversation.messages, { attached: takeAttachments() });
  }

  // Shows the question, reads its documents if that is still to be done, asks, and streams the
  // answer. Everything it shows is rebuilt from the question's list of messages plus what follows
  // it, so progress notices are replaced and do not pile up.
  async function ask(words: string, earlier: AssistantMessage[], sent: SentFiles) {
    const { attached } = sent;
    const asked = [...earlier, questionOf(words, attached, t)];
    const signal = turn.begin();
    // A local copy, because the conversation seen here stays that of the render that started the
    // call, while the backend may hand out an id midway.
    let { id } = conversation;
    let answered: AssistantMessage[] = [];
    // An undefined report means that the documents have not been read; "" counts as read. A retry
    // that brings a report therefore skips the upload.
    let { report, unread = "" } = sent;
    // Follows the stage that is running, so that a failure is explained as one of the upload or
    // one of the answer.
    let explain = uploadFailure;
    const noticeOf = (error?: unknown) => errorNotice(error, explain, asked, { attached, report, unread }, t);
    // Remembers what stands after the question, for the catch below. While an answer grows, a
    // notice for an interrupted one is kept ready beside it.
    const show = (after: AssistantMessage[], answer?: GrowingText) => {
      answered = after;
      setConversation({ id, messages: [...asked, ...after], answer, cut: answer && noticeOf() });
    };
    show([]);

    try {
      if (attached.length > 0 && report === undefined) {
        show([readingNotice(attached.length, t)]);
        const read = await uploadDocuments(
          { ...access, signal },
          attached.map(({ file }) => file),
          { language, repeatSingle: true },
        );
        // Ends here without asking the assistant; the finally block still frees the turn.
        if (read.unreadable) return show([{ type: "ai", text: t("chat_pdf_unreadable") }]);
        report = reportBlock(read.extracted_text ?? "");
        unread = unreadNotice(read, t);
        // The documents may have changed the record that the assistant answers from.
        await reloadPatientProfile();
        // Reloading the profile gets no signal, so a turn called off meanwhile is noticed only
        // here.
        signal.throwIfAborted();
      }

      explain = answerFailure;
      const response = await askAssistant(
        { ...access, signal },
        {
          messages: requestMessages(asked, report ?? ""),
          language,
          country: country || undefined,
          session_id: id ?? null,
        },
      );
      // Taken before the answer is shown, so that the growing answer is already held under its
      // session. A header that repeats the known id changes nothing.
      const given = response.headers.get("X-Session-ID");
      if (given && given !== id) {
        id = given;
        reloadSessions();
      }
      // Pieces are appended to this one object, so the conversation state is not set again for
      // each. The note on unread documents comes first in the text.
      const answer = new GrowingText();
      answer.append(unread);
      show([{ type: "ai", text: "" }], answer);
      try {
        await readTextStream(response, (piece) => answer.append(piece));
      } finally {
        // Runs for a broken stream too: what had arrived becomes an ordinary message, and the
        // catch below adds its notice after it.
        if (!signal.aborted) show([{ type: "ai", text: answer.text }]);
      }
      // If a stream that was called off ends without throwing, this still keeps the session list
      // from being reloaded.
      signal.throwIfAborted();
      reloadSessions();
    } catch (error) {
      if (signal.aborted) return;
      if (isRefusal(error, 401)) onUnauthorized();
      console.error("The question got no answer:", error);
      show([...answered.filter(wordsOf), noticeOf(error)]);
    } finally {
      turn.end(signal);
    }
  }

  /** Asks again, and leaves alone what has been typed and attached since. */
  function onRetry({ retryText, retryFrom, retryFiles = { attached: [] } }: AssistantMessage) {
    // A retry is refused while another turn runs, and for messages that carry no text to ask
    // again.
    if (!retryText || turn.isTaken()) return;
    // With retryFrom 2, the first two messages stay and everything from the third on gives way to
    // the new attempt.
    void ask(retryText, conversation.messages.slice(0, retryFrom), retryFiles);
  }

  async function onAskFollowUp(answer = "", documentName = "", documentText = "", question = "") {
    startNewSession();
    const now = Date.now();
    const messages: AssistantMessage[] = [
      {
        id: now,
        type: "user",
        text: t("app_por_favor_explicame_este_documento_2", { value: documentName || "documento" }),
        docContext: documentText && reportBlock(documentText),
      },
    ];
    if (answer) {
      // One more than the first id, so that the two messages never share one.
      messages.push({ id: now + 1, type: "ai", text: question ? `${answer}\n\n${question}` : answer });
    }
    setConversation({ messages });
    void navigate("/paciente/chat");

    // What is known shows at once; the next question waits until the conversation has its place.
    const signal = turn.begin();
    // A failed start is not reported: the conversation stays without an id, and the next question
    // goes out with session_id null.
    const id = await startSession({ ...access, signal }).catch(() => undefined);
    if (signal.aborted) return;
    if (id) {
      setConversation({ id, messages });
      reloadSessions();
    }
    turn.end(signal);
  }

  function clear() {
    empty();
    forgetStoredConversation();
  }

  return {
    ...files,
    sessions,
    messages: conversation.messages,
    answer: conversation.answer,
    currentSessionId: conversation.id,
    inputMessage,
    isLoading: turn.isLoading,
    setInputMessage,
    loadSession,
    deleteSession: deletion.run,
    startNewSession,
    onRetry,
    handleSend,
    onAskFollowUp,
    clear,
    // Goes further than clear, which leaves typed text and attachments in place.
    clearEverything: () => {
      clear();
      forgetAttachments();
      forgetInputs();
    },
  };
}
