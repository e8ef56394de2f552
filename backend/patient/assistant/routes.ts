import { randomUUID } from "node:crypto";
import { type Api, bodyOf, patientOf, refuse } from "../../api";
import { DEMO_IDS } from "../../demoPeople";
import { kept } from "../../kept";
import type { Person } from "../../people";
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

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

/** The conversations of a person with the assistant, newest first. */
const sessionsOf = kept((person: Person): Session[] =>
  (demoQuestions[person.id] ?? []).map(([hours, question]) => ({
    id: randomUUID(),
    created_at: hoursAgo(hours),
    messages: [
      { type: "user", text: question, created_at: hoursAgo(hours) },
      { type: "ai", text: answerTo(question), created_at: hoursAgo(hours) },
    ],
  })),
);

const demoQuestions: Record<string, [hours: number, question: string][]> = {
  [DEMO_IDS.patient]: [
    [3, "Llevo dos días con dolor de cabeza, ¿qué puedo hacer?"],
    [50, "¿Qué significa tener la TSH en 5,2?"],
  ],
  [DEMO_IDS.father]: [[26, "Tengo la tensión en 150/90, ¿debo preocuparme?"]],
};

interface Question {
  messages: { role: "user" | "assistant"; content: string }[];
  session_id: string | null;
}

/** A document's text travels with the question that it was attached to; the stored question goes without. */
const withoutReport = (question: string) => question.split("\n\n--- INICIO DEL REPORTE ---")[0]!;

const withoutMarkdown = (answer: string) =>
  answer
    .replace(/^\*\[.*\]\*/, "")
    .replace(/\[(.+?)\]\(.*?\)|[*#|]+/g, "$1")
    .trim();

export function assistantRoutes(api: Api) {
  documentUploadRoutes(api);
  consensusRoutes(api);

  api.get("/api/sessions", (c) => {
    const person = patientOf(c);
    return c.json(
      sessionsOf(person)
        .filter((session) => session.messages.length > 0)
        .map(({ id, created_at, messages }) => ({
          id,
          created_at,
          title: messages[0]?.text.slice(0, 60),
          preview: withoutMarkdown(messages.at(-1)?.text ?? "").slice(0, 100),
          patient_name: person.fullName,
        })),
    );
  });
  api.get("/api/sessions/:id/messages", (c) => {
    const session = sessionsOf(patientOf(c)).find(({ id }) => id === c.req.param("id"));
    return c.json((session ?? refuse(404, "Esta conversación ya no existe.")).messages);
  });
  api.delete("/api/sessions/:id", (c) => {
    const sessions = sessionsOf(patientOf(c));
    const place = sessions.findIndex(({ id }) => id === c.req.param("id"));
    if (place < 0) refuse(404, "Esta conversación ya no existe.");
    sessions.splice(place, 1);
    return c.json({ ok: true });
  });

  const open = (person: Person) => {
    const session: Session = { id: randomUUID(), created_at: hoursAgo(0), messages: [] };
    sessionsOf(person).unshift(session);
    return session;
  };
  api.post("/api/chat/start", (c) => c.json({ session_id: open(patientOf(c)).id }));
  api.post("/api/chat/general", async (c) => {
    const person = patientOf(c);
    const { messages = [], session_id } = await bodyOf<Question>(c);
    const question =
      messages.findLast(({ role }) => role === "user")?.content ?? refuse(422, "Escribe tu pregunta.");
    const session = sessionsOf(person).find(({ id }) => id === session_id) ?? open(person);
    const answer = answerTo(question);
    // The patient's side sends the whole conversation: a question that was asked again replaces the failed one.
    session.messages = [...messages, { role: "assistant", content: answer }].map(
      ({ role, content }, place) => ({
        type: role === "user" ? "user" : "ai",
        text: withoutReport(content),
        created_at: session.messages[place]?.created_at ?? hoursAgo(0),
      }),
    );
    return streamText(c, answer, { "X-Session-ID": session.id });
  });
}
