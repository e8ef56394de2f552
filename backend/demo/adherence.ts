import { demoMedicationsOf } from "./medications";
import { demoPatientOf } from "./patients";
import { DEMO_IDS } from "./people";

/** Of ten doses, so many are forgotten. */
function forgetfulness(id: string): number {
  if (id === DEMO_IDS.father) return 3;
  return demoPatientOf(id)?.fullName.startsWith("Teresa") ? 6 : 1;
}

/**
 * The backend keeps only today's doses: earlier days are made up, always in the same way. A medicine that was
 * added while it runs has no earlier days.
 */
export function pastDosesTaken(id: string, medicine: string, doses: number, day: number) {
  const place = demoMedicationsOf(id).findIndex(([name]) => name === medicine);
  if (place < 0) return undefined;
  const isTaken = (_: unknown, dose: number) => (day * 7 + place * 4 + dose * 9) % 10 >= forgetfulness(id);
  return Array.from({ length: doses }).filter(isTaken).length;
}
