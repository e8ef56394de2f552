import { DEMO_IDS } from "./people";

/** What people have asked the assistant. */
export const demoQuestions: Record<string, [hoursAgo: number, question: string][]> = {
  [DEMO_IDS.patient]: [
    [3, "Llevo dos días con dolor de cabeza, ¿qué puedo hacer?"],
    [50, "¿Qué significa tener la TSH en 5,2?"],
  ],
  [DEMO_IDS.father]: [[26, "Tengo la tensión en 150/90, ¿debo preocuparme?"]],
};
