import type { DoctorPatient } from "@/doctor/workspace/api";
import type { Wire } from "../../api";
import { demoPatientOf } from "../../demo/patients";
import { demoReferrals } from "../../demo/referrals";
import { documentsOf, type StoredDocument } from "../../patient/record/documents";
import { medicationsOf } from "../../patient/record/medications";
import { medicalProfileOf } from "../../patient/record/profile";
import { readingsOf } from "../../patient/record/readings";
import type { Person } from "../../people";
import type { Services } from "../../services";

/** The list's entry of a patient. */
export function entryOf(services: Services, person: Person): Wire<DoctorPatient> {
  const { date_of_birth, gender } = medicalProfileOf(services, person);
  return { user_id: person.id, full_name: person.fullName, date_of_birth, gender };
}

/** A document as the patient's doctors read it. */
export function clinicalDocument({ analysis_result: read, ...document }: StoredDocument) {
  const outOfRange = (read?.biomarcadores ?? []).filter(
    ({ estado }) => estado === "elevado" || estado === "bajo",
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
export function recordOf(services: Services, person: Person) {
  const readings = readingsOf(services, person);
  const referral = demoReferrals[person.id];
  return {
    profile: medicalProfileOf(services, person),
    medications: [
      ...medicationsOf(services, person).map((medication) => ({ ...medication, is_active: true })),
      ...(demoPatientOf(person.id)?.paused ?? []).map(([medication_name, dosage, frequency], place) => ({
        id: -1 - place,
        medication_name,
        dosage,
        frequency,
        time_of_day: "",
        is_active: false,
      })),
    ],
    documents: documentsOf(services, person).map(clinicalDocument),
    smart_referral: referral ? { matched: true, ...referral } : null,
    health_readings: {
      items: readings,
      latest: Object.fromEntries([...readings].reverse().map((reading) => [reading.kind, reading])),
    },
    triages: [],
  };
}
