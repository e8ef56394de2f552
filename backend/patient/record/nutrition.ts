import type { Meal, NutritionPlan } from "@/patient/record/nutrition/api";
import { type Api, patientOf, type Wire } from "../../api";
import { demoAisles, demoAllergens, demoDishes } from "../../demo/menus";
import { pause } from "../../streamed";
import { medicalProfileOf } from "./profile";

const DAYS = ["Lunes", "Martes", "Miércoles", "Jueves", "Viernes", "Sábado", "Domingo"];
const PRODUCE = "Frutas y verduras";

const aisleOf = (item: string) =>
  Object.keys(demoAisles).find((aisle) => demoAisles[aisle]!.includes(item)) ?? PRODUCE;

export function nutritionRoutes(api: Api) {
  // No model writes here: a few fixed dishes take turns, less those that the allergies rule out.
  api.post("/api/patient/nutrition/generate", async (c) => {
    const { allergies, chronic_conditions } = medicalProfileOf(c.var, patientOf(c));
    const avoided = Object.entries(demoAllergens).flatMap(([word, foods]) =>
      allergies.toLowerCase().includes(word) ? foods : [],
    );
    const turn = c.var.ids.next();
    const bought = new Set<string>();
    function serve(meal: Meal, day: number) {
      const dishes = demoDishes[meal].filter((dish) => !dish.some((food) => avoided.includes(food)));
      const [name, ...ingredients] = dishes[(turn + day) % dishes.length] ?? ["Fruta de temporada"];
      for (const ingredient of ingredients) bought.add(ingredient);
      return name;
    }
    const weekly_plan = DAYS.map((day, place) => ({
      day,
      meals: {
        breakfast: serve("breakfast", place),
        lunch: serve("lunch", place),
        snack: serve("snack", place),
        dinner: serve("dinner", place),
      },
    }));

    await pause(c, 200);
    return c.json({
      patient_context:
        "Una semana de cocina mediterránea sencilla, con verdura a diario, legumbres y poca sal.",
      high_risk_notice: /diabetes|renal|card[ií]aca/i.test(chronic_conditions)
        ? "Por tus enfermedades, consulta este menú con tu médico antes de cambiar tu dieta."
        : null,
      disclaimer: "Es un menú orientativo: no sustituye el consejo de tu médico o nutricionista.",
      weekly_plan,
      shopping_list: [PRODUCE, ...Object.keys(demoAisles)]
        .map((category) => ({ category, items: [...bought].filter((item) => aisleOf(item) === category) }))
        .filter(({ items }) => items.length > 0),
    } satisfies Wire<NutritionPlan>);
  });
}
