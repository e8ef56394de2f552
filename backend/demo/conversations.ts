import { DEMO_IDS } from "./people";

interface DemoLine {
  from: "doctor" | "patient";
  minutesAgo: number;
  text?: string;
  attached?: "file" | "audio";
  unread?: true;
}

const DAY = 24 * 60;

/** What the demonstration doctor and her patients have written. */
export const demoConversations: { patientId: string; lines: DemoLine[] }[] = [
  {
    patientId: DEMO_IDS.patient,
    lines: [
      {
        from: "patient",
        minutesAgo: 2 * DAY + 50,
        text: "Buenos días, doctora. Llevo unos días con tos y me duele la garganta. ¿Podríamos hablar?",
      },
      { from: "doctor", minutesAgo: 2 * DAY + 15, text: "[Videollamada médica iniciada]" },
      { from: "doctor", minutesAgo: 2 * DAY, text: "[Videollamada finalizada]" },
      { from: "doctor", minutesAgo: DAY + 1, attached: "file" },
      { from: "doctor", minutesAgo: DAY, text: "Te dejo la pauta por escrito, Lucía. ¿Cómo va esa tos?" },
      { from: "patient", minutesAgo: 42, text: "[Mensaje de Voz]", attached: "audio" },
      { from: "patient", minutesAgo: 40, text: "Mucho mejor, gracias. ¿Sigo con el paracetamol?" },
      {
        from: "doctor",
        minutesAgo: 12,
        text: "Solo si te molesta. Si aparece fiebre, escríbeme.",
        unread: true,
      },
    ],
  },
  {
    patientId: DEMO_IDS.father,
    lines: [
      {
        from: "doctor",
        minutesAgo: DAY - 30,
        text: "Antonio, apunte la tensión cada mañana durante esta semana.",
      },
      { from: "patient", minutesAgo: 95, text: "Hoy me ha salido 152 y 88.", unread: true },
      { from: "patient", minutesAgo: 94, text: "¿Me tomo la pastilla igual que siempre?", unread: true },
    ],
  },
  {
    patientId: DEMO_IDS.mother,
    lines: [
      { from: "doctor", minutesAgo: 6 * DAY, text: "Carmen, ya tiene renovada la receta del calcio." },
      { from: "patient", minutesAgo: 6 * DAY - 70, text: "Muchas gracias, doctora." },
    ],
  },
];
