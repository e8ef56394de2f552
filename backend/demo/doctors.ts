import { DEMO_IDS } from "./people";

const named = (names: string[]) => names.map((name, place) => ({ id: place + 1, name }));

export const specialties = named([
  "Family and Community Medicine",
  "Cardiology",
  "Orthopedic Surgery and Traumatology",
  "Dermatology and Venereology",
  "Neurology",
  "Pediatrics",
  "Obstetrics and Gynecology",
  "Ophthalmology",
  "Psychiatry",
  "Endocrinology and Nutrition",
  "Gastroenterology",
  "Pulmonology",
  "Rheumatology",
  "Urology",
  "Internal Medicine",
  "Geriatrics",
]);
export const insuranceCompanies = named([
  "Mutua Alborada",
  "Vidamar Salud",
  "Brisalud",
  "Seguros Torreluz",
  "Previsora del Sur",
  "Mutua Almenara",
]);
export const languages = [
  { id: 1, code: "es", name: "Español" },
  { id: 2, code: "en", name: "Inglés" },
  { id: 3, code: "fr", name: "Francés" },
  { id: 4, code: "ca", name: "Catalán" },
  { id: 5, code: "ar", name: "Árabe" },
  { id: 6, code: "de", name: "Alemán" },
];

export interface DemoDoctor {
  name: string;
  specialty: string;
  city: string;
  address: string;
  at: [lat: number, lng: number];
  clinic: string;
  speaks: string[];
  years: number;
  modality: "video" | "in_person" | "both";
  price: number;
  bio: string;
  userId?: string;
}

export const demoDoctors: DemoDoctor[] = [
  {
    name: "Elena Martín Soler",
    userId: DEMO_IDS.doctor,
    specialty: "Family and Community Medicine",
    city: "Madrid",
    address: "Calle de Fuencarral 84",
    at: [40.4279, -3.7018],
    clinic: "Consulta Martín Soler",
    speaks: ["es", "en"],
    years: 14,
    modality: "both",
    price: 40,
    bio: "Médica de familia. Acompaño a mis pacientes en la prevención y en el control de la tensión, la diabetes y la tiroides.",
  },
  {
    name: "Clara Bosch Vives",
    specialty: "Cardiology",
    city: "Madrid",
    address: "Calle de Velázquez 27",
    at: [40.4243, -3.6839],
    clinic: "Centro del Corazón Velázquez",
    speaks: ["es", "ca", "en"],
    years: 21,
    modality: "both",
    price: 70,
    bio: "Cardióloga dedicada a las arritmias y a la hipertensión en personas mayores.",
  },
  {
    name: "Andrés Molina Prieto",
    specialty: "Orthopedic Surgery and Traumatology",
    city: "Madrid",
    address: "Paseo de la Habana 15",
    at: [40.4521, -3.6879],
    clinic: "Traumatología Habana",
    speaks: ["es"],
    years: 17,
    modality: "in_person",
    price: 60,
    bio: "Rodilla, hombro y lesiones del deporte. Operar es la última opción.",
  },
  {
    name: "Nadia Benali Romero",
    specialty: "Dermatology and Venereology",
    city: "Valencia",
    address: "Calle de Colón 41",
    at: [39.4686, -0.3719],
    clinic: "Piel Colón",
    speaks: ["es", "fr", "ar"],
    years: 9,
    modality: "both",
    price: 55,
    bio: "Revisión de lunares, acné y dermatitis, también por vídeo.",
  },
  {
    name: "Ignacio Vidal Costa",
    specialty: "Neurology",
    city: "Barcelona",
    address: "Carrer de Balmes 120",
    at: [41.3926, 2.1592],
    clinic: "Neurologia Balmes",
    speaks: ["es", "ca", "de"],
    years: 25,
    modality: "video",
    price: 75,
    bio: "Migraña, temblor y memoria. Escucho primero, pido pruebas después.",
  },
  {
    name: "Beatriz Lago Fuentes",
    specialty: "Pediatrics",
    city: "Sevilla",
    address: "Avenida de la Constitución 20",
    at: [37.3863, -5.9939],
    clinic: "Pediatría Lago",
    speaks: ["es", "en"],
    years: 12,
    modality: "both",
    price: 45,
    bio: "Del recién nacido al adolescente, con calma y sin alarmas.",
  },
  {
    name: "Rosa Iglesias Pardo",
    specialty: "Obstetrics and Gynecology",
    city: "Madrid",
    address: "Calle de Alcalá 96",
    at: [40.4232, -3.6792],
    clinic: "Centro Mujer Alcalá",
    speaks: ["es", "en"],
    years: 19,
    modality: "both",
    price: 65,
    bio: "Embarazo, menopausia y revisiones ginecológicas.",
  },
  {
    name: "Samuel Ortiz Lara",
    specialty: "Psychiatry",
    city: "Bilbao",
    address: "Gran Vía 38",
    at: [43.2631, -2.9376],
    clinic: "Consulta Ortiz",
    speaks: ["es", "en"],
    years: 11,
    modality: "video",
    price: 70,
    bio: "Ansiedad, sueño y estado de ánimo en adultos.",
  },
  {
    name: "Irene Salcedo Mora",
    specialty: "Endocrinology and Nutrition",
    city: "Madrid",
    address: "Calle de Doctor Esquerdo 138",
    at: [40.4075, -3.6708],
    clinic: "Endocrinología Retiro",
    speaks: ["es", "en"],
    years: 16,
    modality: "both",
    price: 65,
    bio: "Tiroides, diabetes y colesterol. Repasamos juntos cada analítica antes de tocar una dosis.",
  },
  {
    name: "Gonzalo Arrieta Peña",
    specialty: "Internal Medicine",
    city: "Madrid",
    address: "Calle de Bravo Murillo 297",
    at: [40.4618, -3.6966],
    clinic: "Consulta Arrieta",
    speaks: ["es", "fr"],
    years: 23,
    modality: "both",
    price: 60,
    bio: "Para quien tiene varias enfermedades a la vez, o un síntoma al que nadie ha puesto nombre.",
  },
];
