import { DEMO_IDS } from "../../demoPeople";
import { kept } from "../../kept";
import { medicationsOf } from "../../patient/record/medications";
import { medicalProfileOf } from "../../patient/record/profile";
import type { Person } from "../../people";
import { demoPatients } from "./demoPatients";

type ReadingKind = "blood_pressure" | "glucose" | "weight";

interface WrittenDocument {
  file: string;
  type: string;
  daysAgo: number;
  /** Values outside the range that the report gives. */
  out?: string[];
  terms?: string[];
  summary?: string;
}

/** What is written down of a demonstration patient besides what the patient keeps. */
export interface ClinicalData {
  profile?: Record<string, string>;
  medications?: [name: string, dosage: string, frequency: string, times: string, state?: "paused"][];
  documents?: WrittenDocument[];
  /** How many measurements, and around which values. */
  readings?: [kind: ReadingKind, count: number, value1: number, value2?: number][];
  referral?: {
    recommended_specialty: string;
    reason: string;
    matched_keywords: string[];
    available_specialists: object[];
  };
}

export interface ClinicalDocument {
  id: number;
  original_filename: string;
  document_type: string;
  uploaded_at: string;
  download_url: string;
  parsed_insights: { anomalias: string[]; diagnosticos: string[]; resumen: string };
}

export interface Reading {
  id: number;
  kind: ReadingKind;
  value1: number;
  value2?: number;
  display: string;
  measured_at: string;
  source: "app" | "kiosk" | "voice";
}

const written: Record<string, ClinicalData> = {
  ...Object.fromEntries(demoPatients.map((patient) => [patient.id, patient])),
  [DEMO_IDS.patient]: {
    documents: [
      {
        file: "analitica_tiroides.pdf",
        type: "analitica",
        daysAgo: 12,
        out: ["TSH 5,2 mUI/l"],
        terms: ["Hipotiroidismo subclínico"],
        summary: "TSH ligeramente elevada con T4 libre normal. El resto de los valores está en su rango.",
      },
    ],
    readings: [
      ["weight", 4, 62],
      ["blood_pressure", 5, 116, 74],
    ],
  },
  [DEMO_IDS.father]: {
    documents: [
      {
        file: "electrocardiograma.pdf",
        type: "informe",
        daysAgo: 19,
        terms: ["Fibrilación auricular con respuesta ventricular controlada"],
        summary: "Fibrilación auricular a 76 latidos por minuto, sin signos de isquemia.",
      },
      {
        file: "analitica_general.pdf",
        type: "analitica",
        daysAgo: 19,
        out: ["Glucosa 148 mg/dl", "HbA1c 7,4 %", "Filtrado glomerular 54 ml/min"],
        terms: ["Diabetes tipo 2", "Enfermedad renal crónica 3a"],
        summary: "Control glucémico aceptable para su edad. Filtrado estable respecto al año pasado.",
      },
    ],
    readings: [
      ["blood_pressure", 30, 147, 84],
      ["glucose", 22, 141],
    ],
    referral: {
      recommended_specialty: "Cardiología",
      reason: "Revisión de la anticoagulación con filtrado glomerular de 54 ml/min.",
      matched_keywords: ["fibrilación auricular", "anticoagulación"],
      available_specialists: [
        { id: 21, full_name: "Clara Bosch Vives", photo_url: null, specialty: "Cardiología", city: "Madrid" },
      ],
    },
  },
  [DEMO_IDS.mother]: {
    documents: [
      {
        file: "densitometria.pdf",
        type: "informe",
        daysAgo: 75,
        out: ["T-score lumbar -2,9"],
        terms: ["Osteoporosis"],
        summary: "Densidad ósea en rango de osteoporosis en columna lumbar y de osteopenia en cadera.",
      },
    ],
  },
};

const HOUR = 3_600_000;
const hoursAgo = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString();

let lastId = 400;

function documentOf({ file, type, daysAgo, ...read }: WrittenDocument): ClinicalDocument {
  const id = ++lastId;
  return {
    id,
    original_filename: file,
    document_type: type,
    uploaded_at: hoursAgo(daysAgo * 24),
    download_url: `/api/documents/${id}/file`,
    parsed_insights: {
      anomalias: read.out ?? [],
      diagnosticos: read.terms ?? [],
      resumen: read.summary ?? "",
    },
  };
}

/** The documents that a person's doctors see, newest first. */
export const documentsOf = kept((person: Person) => (written[person.id]?.documents ?? []).map(documentOf));

export function addDocument(person: Person, document: WrittenDocument) {
  documentsOf(person).unshift(documentOf(document));
}

const display: Record<ReadingKind, (value1: number, value2?: number) => string> = {
  blood_pressure: (value1, value2) => `${value1}/${value2} mmHg`,
  glucose: (value1) => `${value1} mg/dL`,
  weight: (value1) => `${String(value1).replace(".", ",")} kg`,
};

/** Measurements that swing around a value: always the same ones, so that a screen looks the same tomorrow. */
function measure([kind, count, value1, value2]: NonNullable<ClinicalData["readings"]>[number]): Reading[] {
  return Array.from({ length: count }, (_, place) => {
    const swing = Math.sin(place * 2.4) + Math.sin(place * 0.7) / 2;
    const first =
      kind === "weight" ? Math.round((value1 + swing * 0.6) * 10) / 10 : Math.round(value1 + swing * 9);
    const second = value2 === undefined ? undefined : Math.round(value2 + swing * 5);
    return {
      id: ++lastId,
      kind,
      value1: first,
      value2: second,
      display: display[kind](first, second),
      measured_at: hoursAgo(3 + value1 / 20 + (place * 80 * 24) / count),
      source: (["app", "app", "kiosk", "voice"] as const)[place % 4]!,
    };
  });
}

/** What the patient measured at home, newest first. */
export const readingsOf = kept((person: Person) =>
  (written[person.id]?.readings ?? [])
    .flatMap(measure)
    .sort((a, b) => b.measured_at.localeCompare(a.measured_at)),
);

/** The list's entry of a patient. */
export function entryOf(person: Person) {
  const { date_of_birth, gender } = profileOf(person);
  return { user_id: person.id, full_name: person.fullName, date_of_birth, gender };
}

const profileOf = (person: Person): Record<string, unknown> => ({
  ...medicalProfileOf(person),
  ...written[person.id]?.profile,
});

/** What a doctor reads of a patient: what the patient keeps, and what was written down besides. */
export function recordOf(person: Person) {
  const { medications = [], referral } = written[person.id] ?? {};
  const readings = readingsOf(person);
  return {
    profile: profileOf(person),
    medications: [
      ...medicationsOf(person).map(({ id, medication_name, dosage, frequency, time_of_day }) => ({
        id,
        medication_name,
        dosage,
        frequency,
        time_of_day,
        is_active: true,
      })),
      ...medications.map(([medication_name, dosage, frequency, time_of_day, state], place) => ({
        id: 900 + place,
        medication_name,
        dosage,
        frequency,
        time_of_day,
        is_active: state !== "paused",
      })),
    ],
    documents: documentsOf(person),
    smart_referral: referral ? { matched: true, ...referral } : null,
    health_readings: {
      items: readings,
      latest: Object.fromEntries([...readings].reverse().map((reading) => [reading.kind, reading])),
    },
    triages: [],
  };
}
