import { DEMO_IDS } from "./people";
import type { When } from "./when";

interface DemoLine {
  from: "doctor" | "patient";
  when: When;
  text?: string;
  attached?: "file" | "audio";
  unread?: true;
}

/** What the demonstration doctor and her patients have written. */
export const demoConversations: { patientId: string; lines: DemoLine[] }[] = [
  {
    patientId: DEMO_IDS.patient,
    lines: [
      {
        from: "patient",
        when: [2, "12:40", "workday"],
        text: "Buenos días, doctora. Llevo unos días con tos y me duele la garganta. ¿Podríamos hablar?",
      },
      { from: "doctor", when: [2, "13:15", "workday"], text: "[Videollamada médica iniciada]" },
      { from: "doctor", when: [2, "13:30", "workday"], text: "[Videollamada finalizada]" },
      { from: "doctor", when: [1, "15:04"], attached: "file" },
      { from: "doctor", when: [1, "15:05"], text: "Te dejo la pauta por escrito, Lucía. ¿Cómo va esa tos?" },
      { from: "patient", when: 42, text: "[Mensaje de Voz]", attached: "audio" },
      { from: "patient", when: 40, text: "Mucho mejor, gracias. ¿Sigo con el paracetamol?" },
      {
        from: "doctor",
        when: 12,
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
        when: [1, "15:10", "workday"],
        text: "Antonio, apunte la tensión cada mañana durante esta semana.",
      },
      { from: "patient", when: 95, text: "Hoy me ha salido 147 y 84.", unread: true },
      { from: "patient", when: 94, text: "¿Me tomo la pastilla igual que siempre?", unread: true },
    ],
  },
  {
    patientId: DEMO_IDS.mother,
    lines: [
      {
        from: "doctor",
        when: [6, "14:20", "workday"],
        text: "Carmen, ya tiene renovada la receta del calcio.",
      },
      { from: "patient", when: [6, "15:30", "workday"], text: "Muchas gracias, doctora." },
    ],
  },
];
