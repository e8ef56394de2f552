import type { Translate } from "@/i18n/lookup";
import type { PatientTimezone } from "./api";

const PATIENT_TIME_ZONES = new Map([
  ["America/Bogota", "Colombia"],
  ["America/Mexico_City", "México (centro)"],
  ["America/Lima", "Perú"],
  ["America/Guayaquil", "Ecuador"],
  ["America/Caracas", "Venezuela"],
  ["America/Santiago", "Chile"],
  ["America/Argentina/Buenos_Aires", "Argentina"],
  ["America/New_York", "EE. UU. (este)"],
  ["America/Los_Angeles", "EE. UU. (oeste)"],
  ["Europe/Madrid", "España (península)"],
  ["Atlantic/Canary", "España (Canarias)"],
  ["Europe/Paris", "Francia"],
  ["Africa/Casablanca", "Marruecos"],
  ["Africa/Algiers", "Argelia"],
  ["Africa/Tunis", "Túnez"],
]);

const labelOf = (zone = "") => PATIENT_TIME_ZONES.get(zone) ?? zone;

/** What is chosen and what can be. A zone chosen elsewhere joins the list, or it would read as another. */
export function zoneChoice({ timezone, manual, effective }: PatientTimezone, t: Translate) {
  const chosen = manual && timezone ? [timezone] : [];
  const zones = [...new Set([...PATIENT_TIME_ZONES.keys(), ...chosen])];
  return {
    value: chosen[0] ?? "auto",
    options: [
      { value: "auto", label: t("tz_auto", { zone: labelOf(effective) }) },
      ...zones.map((zone) => ({ value: zone, label: labelOf(zone) })),
    ],
  };
}
