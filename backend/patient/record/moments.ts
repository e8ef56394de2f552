export const MOMENTS = ["desayuno", "almuerzo", "cena", "acostarse"] as const;
/** A time of the day that each person sets, and that doses can follow. */
export type Moment = (typeof MOMENTS)[number];

export const USUAL_TIMES: Record<Moment, string> = {
  desayuno: "08:00",
  almuerzo: "14:00",
  cena: "21:00",
  acostarse: "23:00",
};
