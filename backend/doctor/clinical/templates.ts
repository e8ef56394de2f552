/*
 * Serves a doctor's own note templates (list, create, replace, delete) and fills a template from a
 * consultation. The templates of a doctor sit in one array that the routes change in place, so
 * kept has to return that same array on later calls. Creating and replacing share writtenTemplate,
 * which checks the request before anything is stored.
 */
import type { NoteTemplate, TemplateFillResult } from "@/doctor/clinical/templates/api";
import { type Api, type Ask, accountOf, bodyOf, refuse } from "../../api";
import { demoTemplatesOf } from "../../demo/templates";
import { kept } from "../../kept";
import type { Person } from "../../people";
import { pause } from "../../streamed";
import { templateValuesOf } from "./templateFill";

const templatesOf = kept(({ ids }, doctor: Person): NoteTemplate[] =>
  demoTemplatesOf(doctor.id).map((template) => ({ id: ids.next(), ...template })),
);

const ownTemplates = (c: Ask) => templatesOf(c.var, accountOf(c, "doctor"));

/**
 * The id in the path is text, hence the comparison as strings.
 */
const namedTemplate = (c: Ask) =>
  ownTemplates(c).find(({ id }) => String(id) === c.req.param("id")) ??
  refuse(404, "Esta plantilla ya no existe.");

async function writtenTemplate(c: Ask, replaced?: NoteTemplate) {
  // The template being replaced is left out, so that it may keep its own shortcut.
  const others = ownTemplates(c).filter((template) => template !== replaced);
  const {
    name = "",
    shortcut,
    body = "",
  } = await bodyOf(c, { name: "string", shortcut: "string", body: "string" });
  if (!name.trim() || !body.trim()) refuse(422, "La plantilla necesita un nombre y un texto.");
  if (shortcut && others.some((other) => other.shortcut === shortcut)) {
    refuse(409, `Ya tienes otra plantilla con el atajo /${shortcut}.`);
  }
  return { name, shortcut, body };
}

export function templateRoutes(api: Api) {
  api.get("/api/scribe/my-templates", (c) => c.json(ownTemplates(c)));

  api.post("/api/scribe/my-templates", async (c) => {
    const template = { ...(await writtenTemplate(c)), id: c.var.ids.next() };
    ownTemplates(c).push(template);
    return c.json(template);
  });

  api.put("/api/scribe/my-templates/:id", async (c) => {
    const template = namedTemplate(c);
    // Assigning in place keeps the id and the position in the list. A shortcut missing from the
    // request arrives as undefined and clears the old one.
    return c.json(Object.assign(template, await writtenTemplate(c, template)));
  });

  api.delete("/api/scribe/my-templates/:id", (c) => {
    const templates = ownTemplates(c);
    // namedTemplate refuses an unknown id before splice runs; otherwise indexOf would give -1 and
    // the last template would go.
    templates.splice(templates.indexOf(namedTemplate(c)), 1);
    return c.json({ ok: true });
  });

  api.post("/api/scribe/fill_template", async (c) => {
    // Called for its refusal alone: the account itself isn't needed.
    accountOf(c, "doctor");
    const {
      template_body = "",
      consultation_text = "",
      vital_signs,
    } = await bodyOf(c, {
      template_body: "string",
      consultation_text: "string",
      vital_signs: { bp: "string", hr: "string", temp: "string", spo2: "string" },
    });
    await pause(c, 40);
    const values = templateValuesOf(template_body, consultation_text, vital_signs);
    return c.json({ values, ai_available: true } satisfies TemplateFillResult);
  });
}
