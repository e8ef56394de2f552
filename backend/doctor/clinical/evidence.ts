import type { SynthesisStreamLine } from "@/doctor/clinical/synthesis/api";
import type { DictationFrame } from "@/doctor/clinical/synthesis/dictationLine";
import { type Api, type Ask, accountOf, bodyOf, refuse } from "../../api";
import type { Line, Sockets } from "../../sockets";
import { pause, streamLines } from "../../streamed";
import { literatureOn, synthesisOn } from "./studies";

async function queryOf(c: Ask): Promise<string> {
  const { query = "" } = await bodyOf(c, { query: "string" });
  return query.trim() || refuse(422, "Escribe qué quieres buscar.");
}

async function synthesise(c: Ask) {
  accountOf(c);
  const result = synthesisOn(await queryOf(c));
  if (!result) return streamLines(c, [{ error: "La pregunta no nombra ningún tema." }]);
  const steps = Object.entries(result.sources).map(([source, { count }]) => ({
    stage: "source" as const,
    source,
    count,
  }));
  return streamLines(c, [...steps, { stage: "writing" }, { result }] satisfies SynthesisStreamLine[]);
}

const DICTATED = {
  es: "¿Añadir ezetimiba a una estatina reduce los eventos cardiovasculares?",
  en: "Does adding ezetimibe to a statin reduce cardiovascular events?",
};

/** Hears nothing: whatever is said, each piece of audio is the next word of one question. */
function takeDictation(line: Line) {
  const words = DICTATED[line.query.get("language") === "en" ? "en" : "es"].split(" ");
  let heard = 0;
  line.onBytes(() => {
    if (heard === words.length) return;
    heard++;
    line.send({
      transcript: words.slice(0, heard).join(" "),
      is_final: heard === words.length,
    } satisfies DictationFrame);
  });
  line.onFrame({ type: "string" }, ({ type }) => type === "close" && line.close());
}

export function evidenceRoutes(api: Api, sockets: Sockets) {
  api.post("/api/medical/search", async (c) => {
    accountOf(c, "doctor");
    const query = await queryOf(c);
    await pause(c, 30);
    return c.json({ results: literatureOn(query) });
  });
  api.post("/api/advanced-search/query-stream", synthesise);
  api.post("/api/advanced-search/university-query-stream", synthesise);
  sockets.set("/api/transcribe/stream", takeDictation);
}
