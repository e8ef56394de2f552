import type { Place, Press } from "../walk/place";

const at = (name: string, page: string, ...presses: Press[]): Place => ({
  name,
  account: "verifier",
  address: `/verificador${page}`,
  presses,
});
const FILES = "GET /api/doctor-verification/doctors";
/** A tablet shows it at all times. */
const openMenu: Press = async (page, named) => {
  const button = page.getByRole("button", { name: named("vside_open_menu") });
  if (await button.isVisible()) await button.click();
};

export const places: Place[] = [
  at("review", ""),
  at("review-documents", "", "documents"),
  at("review-notes", "", "tab_internal_notes"),
  at("review-history", "", "tab_verif_history"),
  { ...at("review-empty", ""), prepare: (backend) => backend.answer(FILES, []) },
  { ...at("review-failed", ""), prepare: (backend) => backend.refuse(FILES, 500) },
  { name: "own-file", account: "pending", address: "/verificacion" },
  { ...at("menu", "", openMenu), only: "phone" },
  at("outside-doctors", "/cargar-medicos"),
  at("outside-doctor-edit", "/cargar-medicos", "cm_edit"),
  at("outside-doctor-delete", "/cargar-medicos", "cm_delete"),
  at("subscribers", "/boletines"),
  at("support", "/soporte"),
  at("support-user", "/soporte", { text: "Marta Ruiz" }),
  at("leads", "/solicitudes"),
  at("visits", "/solicitudes", "web_stats_title"),
];
