import { DEMO_IDS } from "./people";
import type { When } from "./when";

/** What people have asked the assistant. */
export const demoQuestions: Record<string, [when: When, question: string][]> = {
  [DEMO_IDS.patient]: [
    [110, "Llevo dos días con dolor de cabeza, ¿qué puedo hacer?"],
    [[2, "20:15"], "¿Qué significa tener la TSH en 5,2?"],
  ],
  [DEMO_IDS.father]: [[[1, "09:10"], "Tengo la tensión en 150/90, ¿debo preocuparme?"]],
};
