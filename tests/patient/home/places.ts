import type { Place } from "../../walk/place";

export const places: Place[] = [
  { name: "start", account: "patient", address: "/paciente" },
  { name: "more", account: "patient", address: "/paciente/mas" },
];
