import { expect, test } from "vitest";
import { RequestError } from "@/core/request";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import type { ChatAttachment } from "./conversation";
import {
  answerFailure,
  errorNotice,
  questionOf,
  reportBlock,
  requestMessages,
  uploadFailure,
} from "./question";

const t = translateWith([spanish]);
const file = (type: "image" | "pdf") => ({ name: `a.${type}`, type, previewUrl: type }) as ChatAttachment;

test("files without words are sent with the request that fits them", () => {
  const textFor = (...types: ("image" | "pdf")[]) => questionOf("  ", types.map(file), t).text;
  expect(textFor("image")).toBe("Por favor, explícame lo que dice mi radiografía:");
  expect(textFor("image", "image")).toMatch(/^Por favor, explícame con palabras sencillas/);
  expect(textFor("pdf")).toBe("Por favor, explícame este documento clínico:");
  expect(textFor("image", "pdf")).toBe(textFor("pdf"));
  expect(questionOf(" ¿Es grave? ", [file("pdf"), file("image")], t)).toMatchObject({
    text: "¿Es grave?",
    image: "image",
    pdf: true,
  });
});

test("a report travels with its question alone, a document's text with every request", () => {
  const conversation = [
    { type: "user", text: "Explícame esto:", docContext: reportBlock("LDL 142") },
    { text: "", content: "Es el colesterol." },
    { type: "ai", text: "⚠️ Error", isError: true },
    { type: "user", text: "¿Y esto?" },
  ];
  expect(requestMessages(conversation, reportBlock("TSH 5"))).toEqual([
    {
      role: "user",
      content: "Explícame esto:\n\n--- INICIO DEL REPORTE ---\nLDL 142\n--- FIN DEL REPORTE ---",
    },
    { role: "assistant", content: "Es el colesterol." },
    { role: "assistant", content: "⚠️ Error" },
    { role: "user", content: "¿Y esto?\n\n--- INICIO DEL REPORTE ---\nTSH 5\n--- FIN DEL REPORTE ---" },
  ]);
});

const lost = spanish.chat_network_error;

test.each([
  ["a reason of the backend", answerFailure, new RequestError(500, { detail: "Cerrado" }), "⚠️ Cerrado"],
  ["a reason that is no text", answerFailure, new RequestError(422, { detail: [1] }), "⚠️ [1]"],
  ["no permission", answerFailure, new RequestError(403), `⚠️ ${spanish.app_no_tienes_permiso_para_acceder}`],
  [
    "a wait",
    answerFailure,
    new RequestError(429, undefined, 30),
    "⚠️ Demasiadas solicitudes. Por favor, espera 30 segundos.",
  ],
  ["too many questions", answerFailure, new RequestError(429), /^⚠️ Demasiadas solicitudes, por favor espera/],
  ["a reason before the wait", answerFailure, new RequestError(429, { detail: "Mañana" }, 30), "⚠️ Mañana"],
  ["no reason", answerFailure, new RequestError(500, { detail: "" }), "⚠️ Error de red"],
  ["a reason that means the line", answerFailure, new RequestError(502, { detail: "Network error" }), lost],
  ["a lost line", answerFailure, new RequestError(0), lost],
  ["a stream that broke", answerFailure, new TypeError("aborted"), lost],
  [
    "files that were refused",
    uploadFailure,
    new RequestError(413),
    "⚠️ No se pudieron leer los archivos: Error inesperado",
  ],
])("the notice tells of %s and keeps the question for a retry", (_case, explain, error, text) => {
  const notice = errorNotice(
    error,
    explain,
    [{ text: "Hola" }, { type: "user", text: "¿Qué es?" }],
    { attached: [] },
    t,
  );
  expect(notice).toMatchObject({ isError: true, retryText: "¿Qué es?", retryFrom: 1 });
  expect(notice.text).toMatch(text);
});
