/*
 * Answers the support chat from a short list of fixed replies and keeps what was asked. Each
 * account has a list of sessions, oldest first, that starts with its demo questions. A message is
 * matched to a reply by pattern, the pair is added to its session, and the same reply is streamed
 * back.
 */
import { type Api, accountOf, bodyOf } from "../../api";
import { demoSupportQuestions } from "../../demo/backoffice";
import { daysAgoAt } from "../../demo/when";
import { kept } from "../../kept";
import type { Person } from "../../people";
import { streamText } from "../../streamed";

interface SupportMessage {
  role: "user" | "assistant";
  content: string;
  created_at: string;
}

/** One opening of the support chat. */
export interface SupportSession {
  /**
   * Either made from a demo question's age in days or taken as the client sent it.
   */
  session_id: string;
  started_at: string;
  messages: SupportMessage[];
}

/** What a person has asked support, the oldest session first. */
export const supportSessionsOf = kept(({ clock }, person: Person): SupportSession[] =>
  (demoSupportQuestions[person.id] ?? []).map(({ daysAgo, question }) => {
    // The id below is built from `daysAgo`, so one person's demo questions need different days to
    // be told apart.
    const started_at = daysAgoAt(clock, daysAgo);
    return { session_id: `s_${daysAgo}`, started_at, messages: exchange(question, started_at) };
  }),
);

/**
 * Tried from top to bottom, and the first pattern that fits decides: "¿Puedo subir un informe
 * antes de la cita?" gets the reply on appointments. Partial words cover several forms, as "hij"
 * does for "hijo" and "hija".
 */
const answers: [RegExp, string][] = [
  [
    /contrase/i,
    "Para cambiar tu contraseña abre «Mi cuenta» y entra en «Cambiar contraseña».\n\nSi no la recuerdas, sal de la sesión y pulsa «¿Has olvidado tu contraseña?»: te enviaremos un enlace por correo.",
  ],
  [
    /cita|agenda/i,
    "Tus citas están en «Mis citas». Desde allí puedes ver la hora, entrar en la videoconsulta o anularla.\n\nPara pedir una nueva, busca un médico en «Especialistas» y pulsa «Reservar».",
  ],
  [
    /medic|alarma|pastilla|toma/i,
    "Los medicamentos se apuntan en «Mi tratamiento». Ahí también puedes activar la alarma a pantalla completa y probarla.",
  ],
  [
    /informe|documento|an[aá]li|subir/i,
    "Pulsa «Lee tus informes médicos» y elige el archivo o haz una foto. En unos segundos verás el resumen y cada valor explicado.",
  ],
  [
    /familia|padre|madre|hij/i,
    "En «Mi cuenta» tienes «Gestionar perfiles». Añade allí a la persona que cuidas con su correo y su contraseña.",
  ],
];
/**
 * Also the reply to an empty question, which fits none of the patterns.
 */
const otherwise =
  "Puedo ayudarte con la cuenta, las citas, los informes, la medicación y los perfiles de tu familia. ¿Qué quieres hacer?";

const answerTo = (question: string) => answers.find(([words]) => words.test(question))?.[1] ?? otherwise;

/**
 * Question and reply share one time, so only their order in the list tells which came first.
 */
const exchange = (question: string, created_at: string): SupportMessage[] => [
  { role: "user", content: question, created_at },
  { role: "assistant", content: answerTo(question), created_at },
];

export function supportRoutes(api: Api) {
  api.post("/api/support/chat", async (c) => {
    // Support belongs to the account that is signed in, not to the person it may be acting for.
    const sessions = supportSessionsOf(c.var, accountOf(c));
    const { messages = [], session_id = "" } = await bodyOf(c, {
      messages: [{ content: "string" }],
      session_id: "string",
    });
    // Only the last message is used; the ones before it were stored when they were sent.
    const question = messages.at(-1)?.content ?? "";
    const created_at = c.var.clock.stamp();
    const known = sessions.find((candidate) => candidate.session_id === session_id);
    // An unknown id starts a session under that same id, so the client's next message with it
    // carries on here.
    const session = known ?? { session_id, started_at: created_at, messages: [] };
    // Added at the end to keep the oldest first. The messages pushed next still reach the list,
    // which holds this same object.
    if (!known) sessions.push(session);
    session.messages.push(...exchange(question, created_at));
    return streamText(c, answerTo(question));
  });
}
