import { DEMO_IDS } from "../../demoPeople";
import { documentsOf, type StoredDocument } from "../../patient/record/documents";
import { medicationsOf } from "../../patient/record/medications";
import { medicalProfileOf } from "../../patient/record/profile";
import { readingsOf } from "../../patient/record/readings";
import type { Person } from "../../people";
import { demoPatientOf } from "./demoPatients";

interface Referral {
  recommended_specialty: string;
  reason: string;
  matched_keywords: string[];
  available_specialists: {
    id: number;
    full_name: string;
    photo_url: string;
    specialty: string;
    city: string;
  }[];
}

const specialist = (id: number, full_name: string, specialty: string, city: string, picture: string) => ({
  id,
  full_name,
  photo_url: `/images/${picture}`,
  specialty,
  city,
});

const referrals: Record<string, Referral> = {
  [DEMO_IDS.father]: {
    recommended_specialty: "Cardiología",
    reason: "Revisión de la anticoagulación con filtrado glomerular de 54 ml/min.",
    matched_keywords: ["fibrilación auricular", "anticoagulación"],
    available_specialists: [specialist(21, "Clara Bosch Vives", "Cardiología", "Madrid", "doctora-base.png")],
  },
  "2e95c0d7-8f36-4ab1-90cc-41b7e8a6f3d5": {
    recommended_specialty: "Nefrología",
    reason: "Descenso del filtrado glomerular a 33 ml/min con potasio en el límite alto.",
    matched_keywords: ["filtrado glomerular", "creatinina", "potasio"],
    available_specialists: [
      specialist(31, "Pilar Andreu Gil", "Nefrología", "Madrid", "doctora-base.png"),
      specialist(32, "Tomás Riera Font", "Nefrología", "Alcalá de Henares", "doctor_portrait.png"),
    ],
  },
};

/** The list's entry of a patient. */
export function entryOf(person: Person) {
  const { date_of_birth, gender } = medicalProfileOf(person);
  return { user_id: person.id, full_name: person.fullName, date_of_birth, gender };
}

/** A document as the patient's doctors read it. */
export function clinicalDocument({ analysis_result: read, ...document }: StoredDocument) {
  const outOfRange = (read?.biomarcadores ?? []).filter(
    ({ estado }) => estado === "alto" || estado === "bajo",
  );
  return {
    id: document.id,
    original_filename: document.filename,
    document_type: document.category,
    uploaded_at: document.created_at,
    download_url: document.original_url,
    parsed_insights: {
      anomalias: outOfRange.map(({ parametro, valor, unidad }) =>
        `${parametro} ${String(valor).replace(".", ",")} ${unidad}`.trim(),
      ),
      // What is seen in a picture has no range to be out of.
      hallazgos: document.document_type === "medical_image" ? [] : (read?.hallazgos ?? []),
      diagnosticos: read?.diagnosticos ?? [],
      resumen: read?.resumen ?? "",
    },
  };
}

/** What a doctor reads of a patient: the same record that the patient keeps. */
export function recordOf(person: Person) {
  const readings = readingsOf(person);
  const referral = referrals[person.id];
  return {
    profile: medicalProfileOf(person),
    medications: [
      ...medicationsOf(person).map((medication) => ({ ...medication, is_active: true })),
      ...(demoPatientOf(person.id)?.paused ?? []).map(([medication_name, dosage, frequency], place) => ({
        id: -1 - place,
        medication_name,
        dosage,
        frequency,
        time_of_day: "",
        is_active: false,
      })),
    ],
    documents: documentsOf(person).map(clinicalDocument),
    smart_referral: referral ? { matched: true, ...referral } : null,
    health_readings: {
      items: readings,
      latest: Object.fromEntries([...readings].reverse().map((reading) => [reading.kind, reading])),
    },
    triages: [],
  };
}
