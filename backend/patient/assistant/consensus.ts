import { splitItems } from "@/health/freeText";
import {
  ANSWERS,
  type Answer,
  type ClinicalTrial,
  type ClinicalTrialList,
  type ConsensusMoreAnswer,
  type ConsensusResult,
  type ConsensusTopics,
} from "@/patient/assistant/evidence/consensus";
import { type Api, accountOf, bodyOf, formOf, patientOf, refuse } from "../../api";
import { dayAfter } from "../../clock";
import { streamLines } from "../../streamed";
import { medicationsOf } from "../record/medications";
import { medicalProfileOf } from "../record/profile";
import { type Evidence, evidenceOn, subjectOf } from "./evidence";
import { topicOf } from "./glossary";

const CANDIDATES = 40;

export function consensusRoutes(api: Api) {
  api.post("/api/consensus/evaluate-stream", async (c) => {
    accountOf(c);
    const { query = "" } = await bodyOf(c, { query: "string" });
    if (!query.trim()) refuse(422, "Escribe tu pregunta.");
    const evidence = evidenceOn(query);
    const search = { stage: "search" };
    if (!evidence) return streamLines(c, [search, { result: { status: "no_results", search_terms: query } }]);
    const result = resultOf(evidence);
    return streamLines(c, [
      search,
      { stage: "read", count: CANDIDATES },
      { stage: "write", count: result.total_articles_analyzed },
      { result },
    ]);
  });

  api.post("/api/consensus/dictate", async (c) => {
    accountOf(c);
    const [recording] = (await formOf(c)).files("file");
    if (!recording?.size) refuse(422, "No se ha recibido el audio.");
    return c.json({ text: "¿Caminar todos los días baja la tensión?" });
  });

  api.get("/api/consensus/my-topics", (c) => {
    const person = patientOf(c);
    const conditions = splitItems(medicalProfileOf(c.var, person).chronic_conditions);
    return c.json({
      conditions: conditions.map((name) => name[0]!.toUpperCase() + name.slice(1)),
      medications: medicationsOf(c.var, person).map((medication) => medication.medication_name),
    } satisfies ConsensusTopics);
  });

  api.get("/api/consensus/trials", (c) => {
    accountOf(c);
    return c.json(trialsFor(c.var.clock.today(), c.req.query("condition") ?? ""));
  });

  api.get("/api/consensus/more", (c) => {
    accountOf(c);
    const subject = subjectOf(c.req.query("q") ?? "");
    return c.json({
      news: { points: subject ? newsPoints : [] },
      trials: trialsFor(c.var.clock.today(), subject),
    } satisfies ConsensusMoreAnswer);
  });

  api.get("/api/glossary/topic", (c) => {
    accountOf(c);
    return c.json({ topic: topicOf(c.req.query("q") ?? "") ?? null });
  });
}

function resultOf({ terms, meter, strength, summary, implication, articles }: Evidence): ConsensusResult {
  const total = meter ? ANSWERS.reduce((sum, answer) => sum + meter[answer], 0) : articles.length;
  const share = (...answers: Answer[]) =>
    answers.reduce((sum, answer) => sum + (meter?.[answer] ?? 0), 0) / total;
  return {
    status: "ok",
    question_type: meter ? "yes_no" : "open",
    meter,
    meter_pct: meter && {
      yes: Math.round(100 * share("yes")),
      possibly: Math.round(100 * share("possibly")),
      mixed: Math.round(100 * share("mixed")),
      no: Math.round(100 * share("no")),
    },
    consensus_badge: share("yes", "possibly") >= 0.7 ? "green" : share("no") >= 0.5 ? "red" : "amber",
    evidence_strength: strength,
    synthesis_summary: summary,
    clinical_implication: implication,
    candidates_reviewed: CANDIDATES,
    total_articles_analyzed: total,
    search_terms: terms,
    // An opinion says nothing about the question by itself.
    articles: meter ? articles : articles.map((article) => ({ ...article, answer: undefined })),
  };
}

const newsPoints = [
  {
    text: "Las consultas de seguimiento a distancia dan los mismos resultados que las presenciales en la mayoría de las enfermedades crónicas.",
    url: "https://noticias.example/seguimiento",
    source: "Boletín de Salud Pública",
  },
  {
    text: "Una aplicación que recuerda las tomas reduce a la mitad los olvidos de la medicación.",
    url: "https://noticias.example/recordatorios",
    source: "Anales de Medicina Clínica",
  },
];

/** Trials with centres in Spain for what is common, abroad for the rest. */
function trialsFor(today: string, condition: string): ClinicalTrialList {
  if (!condition || /reflujo/i.test(condition)) return { trials: [] };
  const nearby = /tiroid|hipertensi|tensi[oó]n|diabetes|levotiroxina/i.test(condition);
  const trial = (number: number, details: Pick<ClinicalTrial, "title" | "what" | "phase" | "updated">) => ({
    nct: `NCT0000000${number}`,
    url: `https://ensayos.example/NCT0000000${number}`,
    cities: nearby ? ["Madrid", "Valencia", "Sevilla"].slice(number - 1) : ["Lyon", "Lisboa"],
    ...details,
  });
  return {
    country: nearby ? "España" : undefined,
    trials: [
      trial(1, {
        title: `Una toma semanal en lugar de una diaria. Tema: ${condition}`,
        what: "Compara si tomar el tratamiento una vez por semana funciona igual de bien que cada día.",
        phase: "PHASE3",
        updated: dayAfter(today, -38),
      }),
      trial(2, {
        title: `Un medicamento nuevo para quien no mejora con el habitual. Tema: ${condition}`,
        what: "Prueba si un medicamento nuevo es seguro y alivia los síntomas.",
        phase: "PHASE2",
        updated: dayAfter(today, -110),
      }),
    ],
  };
}
