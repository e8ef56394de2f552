/*
 * Serves the assistant's chat and its stored conversations, and hooks in the upload and consensus
 * routes. Each person has one list of sessions, newest first, that the routes read and change in
 * place. A question finds or opens a session, gets its answer, and the session is rewritten before
 * the answer is streamed back.
 */
import { TAKEN_OUT } from "@/core/text";
import type { AssistantMessage, ChatSession } from "@/patient/assistant/chat/conversation";
import { plainWords } from "@/ui/text/figureMarks";
import { type Api, bodyOf, patientOf, refuse, type Wire } from "../../api";
import { demoQuestions } from "../../demo/questions";
import { momentOf } from "../../demo/when";
import { kept } from "../../kept";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { oneOf } from "../../shapes";
import { streamText } from "../../streamed";
import { answerTo } from "./answers";
import { consensusRoutes } from "./consensus";
import { documentUploadRoutes } from "./documents";

interface Message {
  type: "user" | "ai";
  text: string;
  created_at: string;
}

interface Session {
  id: string;
  created_at: string;
  messages: Message[];
}

/** The conversations of a person with the assistant, newest first. */
export const sessionsOf = kept(({ ids, clock }, person: Person): Session[] =>
  (demoQuestions[person.id] ?? []).map(([when, question]) => ({
    id: ids.key(),
    created_at: momentOf(clock, when),
    messages: [
      { type: "user", text: question, created_at: momentOf(clock, when) },
      { type: "ai", text: answerTo(question), created_at: momentOf(clock, when) },
    ],
  })),
);

/** A document's text travels with the question that it was attached to; the stored question goes without. */
const withoutReport = (question: string) => question.split("\n\n--- INICIO DEL REPORTE ---")[0]!;

/**
 * The opening note in `*[…]*` goes first: its bracket could otherwise pair up with a later link on
 * the same line and swallow the text between. Links then keep their label and lose their target.
 */
const withoutMarkdown = (answer: string) =>
  plainWords(
    answer
      .replace(/^\*\[.*\]\*/, "")
      .replace(/\[(.+?)\]\(.*?\)/g, "$1")
      .replaceAll("|", TAKEN_OUT),
  ).trim();

export function assistantRoutes(api: Api) {
  documentUploadRoutes(api);
  consensusRoutes(api);

  api.get("/api/sessions", (c) => {
    const person = patientOf(c);
    // A session that was started but never asked anything stays out of the list. The title comes
    // from the first message and the preview from the last one.
    return c.json(
      sessionsOf(c.var, person)
        .filter((session) => session.messages.length > 0)
        .map(({ id, created_at, messages }) => ({
          id,
          created_at,
          title: messages[0]?.text.slice(0, 60),
          preview: withoutMarkdown(messages.at(-1)?.text ?? "").slice(0, 100),
          patient_name: person.fullName,
        })) satisfies Wire<ChatSession[]>,
    );
  });
  api.get("/api/sessions/:id/messages", (c) => {
    // The search covers this person's sessions alone, so an id from somebody else's list ends in
    // the 404.
    const session = sessionsOf(c.var, patientOf(c)).find(({ id }) => id === c.req.param("id"));
    return c.json(
      (session ?? refuse(404, "Esta conversación ya no existe.")).messages satisfies Wire<AssistantMessage[]>,
    );
  });
  api.delete("/api/sessions/:id", (c) => {
    const sessions = sessionsOf(c.var, patientOf(c));
    const place = sessions.findIndex(({ id }) => id === c.req.param("id"));
    // Needed before the splice: a place of -1 would remove the last session of the list.
    if (place < 0) refuse(404, "Esta conversación ya no existe.");
    sessions.splice(place, 1);
    return c.json({ ok: true });
  });

  // Puts the new session in front, which keeps the list newest first.
  const open = (services: Services, person: Person) => {
    const session: Session = { id: services.ids.key(), created_at: services.clock.stamp(), messages: [] };
    sessionsOf(services, person).unshift(session);
    return session;
  };
  api.post("/api/chat/start", (c) => c.json({ session_id: open(c.var, patientOf(c)).id }));
  api.post("/api/chat/general", async (c) => {
    const person = patientOf(c);
    const {
      messages = [],
      session_id,
      spoken,
    } = await bodyOf(c, {
      messages: [{ role: oneOf("user", "assistant"), content: "string" }],
      session_id: "id",
      spoken: "boolean",
    });
    // The last user turn is the question, even if assistant turns follow it. The refusal comes
    // before a session is opened, so it leaves no empty one behind.
    const question =
      messages.findLast(({ role }) => role === "user")?.content ?? refuse(422, "Escribe tu pregunta.");
    // A missing or unknown id opens a new session, whose id goes back in the header for the next
    // question.
    const session = sessionsOf(c.var, person).find(({ id }) => id === session_id) ?? open(c.var, person);
    const answer = answerTo(question);
    // The chat sends the whole conversation: a question that was asked again replaces the failed one.
    // The voice sends only its last turns, so there the earlier ones are kept.
    const earlier = spoken
      ? session.messages.map(({ type, text }) => ({ role: type, content: text }))
      : messages.slice(
          0,
          messages.findLastIndex(({ role }) => role === "user"),
        );
    // Times are matched by place. With two stored messages and a second question, places 0 and 1
    // keep their times while 2 and 3 get the present one; a repeated question keeps the time of
    // its first try. The old list can still be read here because it is replaced only once the new
    // one is complete. Stored turns say "ai" and sent ones "assistant", and both end up as "ai".
    session.messages = [...earlier, { role: "user", content: question }, { role: "ai", content: answer }].map(
      ({ role, content = "" }, place) => ({
        type: role === "user" ? "user" : "ai",
        text: withoutReport(content),
        created_at: session.messages[place]?.created_at ?? c.var.clock.stamp(),
      }),
    );
    return streamText(c, answer, { "X-Session-ID": session.id });
  });
}
