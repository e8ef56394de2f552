import type { Place, Press } from "../../walk/place";

const scribe = (name: string, ...presses: Press[]): Place => ({
  name,
  account: "doctor",
  address: "/medico",
  presses: ["dh2_c_patients", { text: "Antonio Ruiz" }, { text: "TELAU Scribe" }, ...presses],
});

const note: Press[] = [
  "scribesoapmodal_ejemplo_clinico",
  "scribesoapmodal_estructurar_nota_soap_y_hoja_clara",
];

export const places: Place[] = [
  scribe("scribe"),
  scribe("scribe note", ...note),
  scribe("scribe sheet for the patient", ...note, "scribesoapmodal_hoja_clara_para_el_paciente"),
];
