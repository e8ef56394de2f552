/*
 * Answers an upload of prescription files with a fixed list of medicines, or with an empty one
 * when the names of the files ask for it.
 */
import type { ExtractedMedication } from "@/patient/record/medication/api";
import { type Api, accountOf, formOf, refuse } from "../../api";
import { pause } from "../../streamed";

const PRESCRIBED: ExtractedMedication[] = [
  { medication_name: "Amoxicilina", dosage: "500 mg", frequency: "c/8h", time_of_day: "" },
  { medication_name: "Omeprazol", dosage: "20 mg", frequency: "qd ac", time_of_day: "07:30" },
  { medication_name: "Paracetamol", dosage: "1 g", frequency: "prn", time_of_day: "" },
];

export function prescriptionRoutes(api: Api) {
  // This backend reads no files: it always sees the same prescription, unless the file's name says "ilegible".
  api.post("/api/documents/extract_medication", async (c) => {
    accountOf(c);
    const files = (await formOf(c)).files("files");
    // An empty upload has to stop here, because `every` below is true of an empty list and would
    // answer with no medicines.
    if (files.length === 0) refuse(422, "No ha llegado ningún archivo.");
    await pause(c, 60);
    // One readable name is enough: `receta.jpg` sent along with `ilegible.jpg` still gives the
    // three medicines.
    return c.json({
      medications: files.every(({ name }) => /ilegible|unreadable/i.test(name)) ? [] : PRESCRIBED,
    });
  });
}
