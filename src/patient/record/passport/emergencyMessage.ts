import type { PatientProfile } from "@/health/patientProfile";
import { NO_BLOOD_TYPE, orUnspecified } from "@/health/profileValues";
import type { TextKey, Translate } from "@/i18n/lookup";

const chat = {
  title: "emergencypassportm_ficha_medica_de_emergencia_telau",
  patient: "emergencypassportm_paciente",
  blood: "emergencypassportm_grupo_sanguineo",
  donor: "emergencypassportm_donante_2",
  allergies: "emergencypassportm_alergias_2",
  noAllergies: "emergencypassportm_sin_alergias_conocidas",
  alert: "emergencypassportm_alerta_medica_2",
  insurer: "emergencypassportv_seguro",
  contact: "emergencypassportm_contacto_urgencias_2",
} as const;

/** Each place words the message in its own way. The pieces hold their own line breaks. */
const WORDINGS = {
  passport: { ...chat, insurer: undefined, address: "emergencypassportm_ficha_tactica_en_vivo_sin" },
  publicPage: { ...chat, address: "emergencypassportv_ver_ficha_tactica_en_vivo" },
  history: {
    ...chat,
    patient: "medicalhistory_paciente",
    donor: "medicalhistory_donante_de_organos_2",
    noAllergies: "medicalhistory_no_registradas",
    contact: "medicalhistory_contacto_de_urgencias",
    address: "medicalhistory_ver_ficha_tactica_en_vivo",
  },
  mail: {
    title: "medicalhistory_ficha_medica_de_emergencia_telau_2",
    patient: "medicalhistory_paciente_2",
    blood: "medicalhistory_grupo_sanguineo",
    donor: "medicalhistory_donante_de_organos_3",
    allergies: "medicalhistory_alergias",
    noAllergies: "medicalhistory_no_registradas",
    alert: "medicalhistory_alerta_medica",
    insurer: "medicalhistory_seguro",
    contact: "medicalhistory_contacto_de_urgencias_2",
    address: "medicalhistory_ver_ficha_tactica_en_vivo_2",
  },
} as const satisfies Record<string, Record<string, TextKey | undefined>>;

/** The emergency data as a message. Without a record it claims nothing, least of all "no known allergies". */
export function emergencyMessage(
  wording: keyof typeof WORDINGS,
  record: Partial<PatientProfile> | undefined,
  address: string,
  t: Translate,
): string {
  const words = WORDINGS[wording];
  const link = t(words.address, { emergencyUrl: address, url: address });
  if (!record) return t(words.title) + link;

  const { medical_notes, insurance_provider } = record;
  const name = record.full_name || t("default_patient_name");
  return [
    t(words.title),
    t(words.patient, { value: name, displayName: name }),
    t(words.blood, { value: record.blood_type || NO_BLOOD_TYPE }),
    t(words.donor, { value: orUnspecified(record.organ_donor, t) }),
    t(words.allergies, { value: record.allergies || t(words.noAllergies) }),
    medical_notes && t(words.alert, { medical_notes }),
    insurance_provider && words.insurer && t(words.insurer, { insurance_provider }),
    t(words.contact, { value: orUnspecified(record.emergency_contact, t) }),
    link,
  ]
    .filter(Boolean)
    .join("");
}
