import { type Api, accountOf, formOf, refuse } from "../../api";
import { addTranscription } from "../../conversations/transcriptions";
import { addDocument } from "../../patient/record/documents";
import { ownPatient } from "../workspace/patients";
import { clinicalDocument } from "../workspace/records";

/** What a recorded visit leaves behind: its audio, and the report that the doctor has attested. */
export function recordingRoutes(api: Api) {
  api.post("/api/call-transcriptions/in-person", async (c) => {
    const doctor = accountOf(c, "doctor");
    const form = await formOf(c);
    const audio = form.files("audio_file")[0] ?? refuse(422, "No ha llegado la grabación.");
    const patientId = form.text("patient_id");
    const patient = patientId === undefined ? undefined : ownPatient(c, patientId);
    return c.json(addTranscription(c.var, { doctor, patient, service: "presencial", audio }));
  });

  api.post("/api/patients/:id/documents", async (c) => {
    const patient = ownPatient(c, c.req.param("id"));
    const form = await formOf(c);
    const file = form.files("file")[0] ?? refuse(422, "No ha llegado ningún archivo.");
    const resumen = file.type.startsWith("text/") ? await file.text() : "";
    const paper = { filename: file.name, titulo: form.text("notes"), medico: accountOf(c).fullName };
    const added = addDocument(
      c.var,
      patient,
      { ...paper, category: "informe", analysis_result: { resumen } },
      file,
    );
    return c.json(clinicalDocument(added));
  });
}
