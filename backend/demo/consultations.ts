import { DEMO_IDS } from "./people";

const report = (reason: string, exam: string, diagnosis: string, plan: string) =>
  `MOTIVO DE CONSULTA:\n${reason}\n\nEXPLORACIÓN FÍSICA:\n${exam}\n\nIMPRESIÓN DIAGNÓSTICA:\n${diagnosis}\n\nPLAN Y TRATAMIENTO:\n${plan}`;

/** This backend hears nothing: every new recording turns out to be this consultation. */
export const anyConsultation = {
  summary_text: report(
    "Tos seca y dolor de garganta desde hace cuatro días, sin fiebre.",
    "Buen estado general. Faringe enrojecida, sin placas. Respira sin dificultad.",
    "Infección vírica de las vías respiratorias altas.",
    "Paracetamol 650 mg cada 8 horas si hay molestias y líquidos abundantes. Volver si aparece fiebre o ahogo.",
  ),
  transcript_text: [
    "Médico: Buenos días, ¿qué le ocurre?",
    "Paciente: Llevo cuatro días con tos seca y me duele la garganta.",
    "Médico: ¿Ha tenido fiebre o le cuesta respirar?",
    "Paciente: No, nada de eso.",
    "Médico: La garganta está roja, sin placas. Parece un virus. Tome paracetamol si le molesta y beba mucho líquido.",
  ].join("\n"),
};

interface DemoConsultation {
  patientId?: string;
  daysAgo: number;
  service: "presencial" | "video";
  approved?: boolean;
  summary_text: string;
  transcript_text: string;
}

/** What the demonstration doctor has recorded, newest first. */
export const demoConsultations: DemoConsultation[] = [
  {
    patientId: DEMO_IDS.father,
    daysAgo: 1,
    service: "presencial",
    summary_text: report(
      "Revisión de la tensión. Refiere mareo leve al levantarse por las mañanas.",
      "Tensión 148/86 sentado y 134/80 de pie. Pulso irregular a 74 lpm. Sin edemas.",
      "Hipertensión con control insuficiente. Olvida algunas tomas de la noche.",
      "Mantener enalapril 10 mg cada 12 horas y usar pastillero. Levantarse despacio. Revisión en tres semanas.",
    ),
    transcript_text: [
      "Médico: ¿Cómo se encuentra, Antonio?",
      "Paciente: Bien, pero al levantarme me mareo un poco.",
      "Médico: ¿Se toma las pastillas todos los días?",
      "Paciente: La de la noche a veces se me olvida.",
      "Médico: Vamos a probar con un pastillero y nos vemos en tres semanas.",
    ].join("\n"),
  },
  { patientId: DEMO_IDS.patient, daysAgo: 2, service: "video", ...anyConsultation },
  {
    daysAgo: 6,
    service: "presencial",
    summary_text:
      "Notas para la sesión clínica del jueves: repasar la pauta de anticoagulantes en mayores de 80 años.",
    transcript_text:
      "Para la sesión del jueves, repasar la pauta de anticoagulantes en mayores de ochenta años.",
  },
  {
    patientId: DEMO_IDS.patient,
    daysAgo: 24,
    service: "presencial",
    approved: true,
    summary_text: report(
      "Revisión del hipotiroidismo. Se nota menos cansada que en la visita anterior.",
      "Tensión 116/74. Peso 62 kg. Tiroides de tamaño normal, sin nódulos.",
      "Hipotiroidismo bien controlado. Vitamina D algo baja.",
      "Seguir con levotiroxina 50 mcg en ayunas. Vitamina D3 1000 UI al día. Analítica en seis meses.",
    ),
    transcript_text: [
      "Médico: Hola, Lucía. ¿Qué tal el cansancio?",
      "Paciente: Mucho mejor, ya no me duermo por las tardes.",
      "Médico: La tiroides está bien controlada. La vitamina D ha salido algo baja: te receto un suplemento.",
      "Paciente: ¿Cuándo repito los análisis?",
      "Médico: Dentro de seis meses.",
    ].join("\n"),
  },
];
