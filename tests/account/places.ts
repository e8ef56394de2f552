import type { Place } from "../walk/place";

export const places: Place[] = [
  { name: "portal choice", address: "/login" },
  { name: "sign-in", address: "/login", presses: ["i_am_patient"] },
];
