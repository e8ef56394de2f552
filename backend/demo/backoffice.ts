/*
 * Supplies sample data for the back office: a doctor's imported file, enquiries, visit figures,
 * newsletter subscribers and support questions. Times are given as days ago and traffic as
 * fractions, so whoever reads them works out dates and counts. The shares of pages, languages and
 * devices each add up to 1, while those of clicks and referrers do not and need not. Subscribers
 * and questions are keyed by person id, and a person without an entry gives undefined.
 */
import { DEMO_IDS } from "./people";

export const demoImportedFile = {
  first_name: "Dra. Nuria",
  last_name: "Bellver Costa",
  verification_status: "pending",
  specialty: "Dermatología",
  email: "nuria.bellver@demo.test",
  city: "Girona",
  country: "España",
  medical_license: "171704562",
  professional_college: "Colegio de Médicos de Girona",
  years_of_experience: 11,
};

/**
 * Fields differ between entries: the last has no language, message or phone, and only the first
 * names an organization. The first message also holds a line break and its phone has brackets and
 * hyphens, so a reader cannot count on a single line or bare digits.
 */
export const demoLeads = [
  {
    daysAgo: 0,
    status: "new",
    name: "Inés Valcárcel",
    organization: "Clínica del Parque",
    kind: "clinic",
    language: "es",
    message:
      "Somos seis especialistas y queremos ver la agenda y la facturación.\n¿Podemos hablar esta semana?",
    email: "ines@clinicadelparque.example",
    phone: "+34 (91) 020-03-01",
  },
  {
    daysAgo: 2,
    status: "new",
    name: "Samir Benali",
    kind: "patient",
    language: "fr",
    message: "Ma mère vit seule à Alicante. La tablette fonctionne-t-elle en français ?",
    email: "samir.benali@correo.example",
  },
  {
    daysAgo: 6,
    status: "contacted",
    name: "Dr. Andrés Olmedo",
    kind: "doctor",
    language: "es",
    message: "Me interesa el dictado de notas para mi consulta.",
    email: "aolmedo@correo.example",
    phone: "+34 600 200 302",
  },
  { daysAgo: 21, status: "closed", name: "Helen Marsh", kind: "other", email: "helen@prensa.example" },
] as const;

/** Each entry's share of all page views. */
export const demoVisitShares = {
  pages: { "/": 0.46, "/pacientes": 0.22, "/medicos": 0.17, "/familias": 0.1, "/precios": 0.05 },
  clicks: { "crear-cuenta": 0.06, "pedir-demo": 0.02, "descargar-app": 0.015 },
  referrers: { "buscador.example": 0.21, "colegio-medicos.example": 0.06, "noticias.example": 0.03 },
  languages: { es: 0.81, en: 0.11, fr: 0.05, ar: 0.03 },
  devices: { mobile: 0.68, desktop: 0.32 },
};

/** Who has had the newsletter for how many days. */
export const demoSubscribers: Record<string, number> = {
  [DEMO_IDS.family]: 95,
  [DEMO_IDS.doctor]: 410,
  [DEMO_IDS.pending]: 1,
};

/** What was asked of support, one question a session, the oldest first. */
export const demoSupportQuestions: Record<string, { daysAgo: number; question: string }[]> = {
  [DEMO_IDS.family]: [
    { daysAgo: 12, question: "¿Cómo añado a mi padre a mi cuenta?" },
    { daysAgo: 3, question: "¿Dónde se activa la alarma de las pastillas?" },
  ],
  [DEMO_IDS.doctor]: [{ daysAgo: 5, question: "Quiero cambiar mi contraseña." }],
};
