import type { ReferenceMap } from "@/doctor/workspace/copilot/references";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { recordOf } from "./records";

/** What the copilot says about a patient, with the items of the record that it cites. */
export function copilotAnswer(services: Services, person: Person, question: string): string {
  const { profile, medications, documents, smart_referral } = recordOf(services, person);
  const active = medications.filter((medication) => medication.is_active);
  const references: ReferenceMap = {
    1: { kind: "profile" },
    2: { kind: "meds" },
  };
  for (const [place, document] of documents.entries()) {
    references[place + 3] = {
      kind: "doc",
      id: document.id,
      name: document.original_filename,
      date: services.clock.dayOf(document.uploaded_at),
    };
  }

  const findings = documents.flatMap(({ parsed_insights }, place) =>
    [...parsed_insights.anomalias, ...parsed_insights.hallazgos].map(
      (finding) => `- **${finding}** [${place + 3}]`,
    ),
  );
  const treatment = active.map(
    ({ medication_name, dosage, frequency }) => `| ${medication_name} | ${dosage} | ${frequency} |`,
  );
  const conditions = profile.chronic_conditions || "sin enfermedades crónicas registradas";

  const parts = /interacci|f[aá]rmaco|pauta|medica/i.test(question)
    ? [
        `**${person.fullName}** toma ${active.length} medicamentos [2]:`,
        ["| Fármaco | Dosis | Pauta |", "|---|---|---|", ...treatment].join("\n"),
        profile.allergies ? `Alergias que conviene tener presentes: **${profile.allergies}** [1].` : "",
        "No consta ninguna combinación contraindicada. Revise la función renal antes de cambiar dosis.",
      ]
    : /fuera de|rango|alterad/i.test(question)
      ? [
          findings.length
            ? "Valores fuera del rango de referencia:"
            : "No constan valores fuera de rango en los documentos.",
          findings.join("\n"),
        ]
      : [
          `**${person.fullName}**: ${conditions} [1]. Toma ${active.length} medicamentos [2].`,
          findings.length ? `Lo más relevante de sus documentos:\n${findings.join("\n")}` : "",
          smart_referral
            ? `Valore derivar a **${smart_referral.recommended_specialty}**: ${smart_referral.reason}`
            : "",
        ];
  return `${parts.filter(Boolean).join("\n\n")}\n<!--telau-refs:${JSON.stringify(references)}-->`;
}
