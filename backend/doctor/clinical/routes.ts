import { type Api, accountOf, bodyOf, refuse } from "../../api";
import { pdfOf } from "../../pdf";
import { type Consultation, soapNoteOf } from "./soapNote";

export function clinicalRoutes(api: Api) {
  api.post("/api/scribe/generate_soap", async (c) => {
    accountOf(c, "doctor");
    const consultation = await bodyOf<Consultation>(c);
    const { consultation_text = "" } = consultation;
    if (!consultation_text.trim()) refuse(422, "Escribe las notas de la consulta.");
    await new Promise((resolve) => setTimeout(resolve, c.var.pace * 60));
    return c.json(soapNoteOf({ ...consultation, consultation_text }));
  });

  api.post("/api/scribe/generate_prescription", async (c) => {
    const doctor = accountOf(c, "doctor");
    const { patient_name = "", plan_text = "", date = "" } = await bodyOf<Record<string, string>>(c);
    if (!plan_text.trim()) refuse(422, "La nota no tiene un plan que recetar.");
    const lines = [
      `Paciente: ${patient_name}`,
      `Fecha: ${date}`,
      "",
      ...plan_text.split("\n"),
      "",
      "",
      "Firma:",
    ];
    return c.body(pdfOf("Receta médica", [...lines, `${doctor.fullName}`]), 200, {
      "Content-Type": "application/pdf",
    });
  });
}
