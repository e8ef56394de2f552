import { ageOn, parseDocDate } from "@/core/dates";
import { buildDocumentFacts, findFactSource } from "@/health/facts";
import { splitItems } from "@/health/freeText";
import type { Citation, PublicEmergencyRecord } from "@/patient/record/passport/api";
import { type Api, type Ask, bodyOf, patientOf, refuse, type Wire } from "../../api";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { documentsOf } from "./documents";
import { emergencyLinkOf, linkStateOf } from "./emergencyLink";
import { openFullRecord } from "./fullRecord";
import { activeMedicationsOf, medicalProfileOf } from "./profile";

function patientOfCode(c: Ask): Person {
  const opened = c.var.people.all.find((person) => {
    const { active, code } = emergencyLinkOf(c.var, person);
    return active && code === c.req.param("code");
  });
  return opened ?? refuse(404, "Esta ficha no existe.");
}

function citationsOf(services: Services, patient: Person, items: string[]): Record<string, Citation> {
  const documents = documentsOf(services, patient);
  const facts = buildDocumentFacts(documents);
  const cited = items.flatMap((item) => {
    // A medicine stands here with its dose, which documents write in other ways.
    const source = findFactSource(item.replace(/\s+\d.*/, ""), facts);
    const document = documents.find(({ id }) => id === source?.id);
    if (!document) return [];
    return [
      [
        item,
        { kind: document.category === "analitica" ? "analysis" : "report", date: document.fecha_documento },
      ],
    ];
  });
  return Object.fromEntries(cited);
}

export function emergencyRoutes(api: Api) {
  api.put("/api/me/emergency-link", async (c) => {
    const patient = patientOf(c);
    const { active = refuse(422, "Indica si el enlace está activo.") } = await bodyOf(c, {
      active: "boolean",
    });
    emergencyLinkOf(c.var, patient).active = active;
    return c.json(await linkStateOf(c.var, patient));
  });
  api.post("/api/me/emergency-link/new", async (c) => {
    const patient = patientOf(c);
    Object.assign(emergencyLinkOf(c.var, patient), { active: true, code: c.var.ids.key() });
    return c.json(await linkStateOf(c.var, patient));
  });

  api.get("/api/public/emergency/:code", (c) => {
    const patient = patientOfCode(c);
    const profile = medicalProfileOf(c.var, patient);
    const { allergies, chronic_conditions } = profile;
    const active_medications = activeMedicationsOf(c.var, patient);
    c.header("Cache-Control", "no-store");
    return c.json({
      full_name: profile.full_name,
      age: ageOn(c.var.clock.now(), parseDocDate(profile.date_of_birth)),
      gender: profile.gender,
      weight: profile.weight,
      height: profile.height,
      blood_type: profile.blood_type,
      organ_donor: profile.organ_donor,
      medical_notes: profile.medical_notes,
      insurance_provider: profile.insurance_provider,
      emergency_contact: profile.emergency_contact,
      allergies,
      chronic_conditions,
      active_medications,
      citations: citationsOf(c.var, patient, [
        ...splitItems(allergies),
        ...splitItems(chronic_conditions),
        ...active_medications,
      ]),
      updated_at: profile.updated_at,
    } satisfies Wire<PublicEmergencyRecord>);
  });
  api.get("/api/public/emergency/:code/full", (c) => openFullRecord(c, patientOfCode(c)));
}
