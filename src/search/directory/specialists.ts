import type { Translate } from "@/i18n/lookup";
import type { DirectorySpecialist } from "./api";

export const EVERYBODY = "Todos";

/** They are compared by these Spanish names, in every language. */
export const DirectorySpecialtyChips = [
  EVERYBODY,
  "Medicina General",
  "Cardiología",
  "Traumatología",
  "Dermatología",
  "Neurología",
  "Pediatría",
  "Ginecología",
  "Oftalmología",
  "Psiquiatría",
];

/** From the start of a word only: "Neurología" ends like "Urología", and is another specialty. */
export function namesSpecialty(text: string, specialty: string): boolean {
  const words = (name: string) =>
    ` ${name
      .toLowerCase()
      .replace(/[^\p{L}\p{M}\p{N}]+/gu, " ")
      .trim()}`;
  return words(specialty) !== " " && words(text).includes(words(specialty));
}

const isSameSpecialty = (one: string, other: string) =>
  namesSpecialty(one, other) || namesSpecialty(other, one);

/** The chip that fits a recommendation, else the recommendation itself. */
export const firstSelection = (recommended: string) =>
  recommended
    ? (DirectorySpecialtyChips.find((chip) => isSameSpecialty(chip, recommended)) ?? recommended)
    : EVERYBODY;

export function matchingSpecialists(
  specialists: readonly DirectorySpecialist[],
  selection: string,
  search: string,
) {
  const wanted = search.trim().toLowerCase();
  return specialists.filter(
    ({ full_name, specialty = "", location, city, bio, languages }) =>
      (selection === EVERYBODY || isSameSpecialty(specialty, selection)) &&
      [full_name, specialty, location, city, bio, languages].some((text = "") =>
        String(text).toLowerCase().includes(wanted),
      ),
  );
}

export function availabilityOf({ availability_schedule: schedule }: DirectorySpecialist): string {
  return typeof schedule === "object" ? schedule.dias || "Lun-Vie" : String(schedule ?? "");
}

interface Enquiry {
  doctor: string;
  specialty: string;
  patientName: string;
  /** The assistant has suggested this specialty. */
  referred: boolean;
}

/** What a patient writes to ask for a visit. */
export function enquiryText({ doctor, specialty, patientName, referred }: Enquiry, t: Translate): string {
  return t("directory_wa_message", {
    doctor,
    intro: patientName
      ? t("directory_wa_intro_named", { name: patientName })
      : t("doctordirectorymod_soy_usuario_de_la_plataforma_telau"),
    context: t(referred ? "directory_wa_context_triage" : "directory_wa_context_generic", { specialty }),
  });
}
