export type SeniorSheet = "games" | "readings" | "share";

/** What the home does when a kiosk's launcher or a link asks for a section. */
interface SectionPlan {
  sheet?: SeniorSheet;
  talk?: true;
  top?: true;
  /** The block of the health overview that opens, and the id of the one that is scrolled to. */
  expand?: "controls" | "meds";
  block?: string;
  /** A page of the patient's portal. */
  page?: string;
}

const SECTIONS = {
  juegos: { sheet: "games" },
  hablar: { talk: true },
  salud: { top: true },
  controles: { expand: "controls", block: "sh-controls" },
  anotar: { sheet: "readings" },
  historial: { page: "history" },
  compartir: { sheet: "share" },
  leer: { page: "documents" },
  medicos: { page: "doctors" },
  guardia: { page: "/paciente/medico-ahora" },
  avances: { page: "search" },
  pastillas: { page: "treatments" },
  medicamentos: { expand: "meds", block: "sh-meds" },
  informes: { block: "sh-docs" },
  citas: { block: "sh-appts" },
} satisfies Record<string, SectionPlan>;

type SeniorSection = keyof typeof SECTIONS;

/** An unknown word asks for nothing. */
export const planOf = (word: string): SectionPlan =>
  Object.hasOwn(SECTIONS, word) ? SECTIONS[word as SeniorSection] : {};
