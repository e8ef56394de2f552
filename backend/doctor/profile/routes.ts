import { type Api, accountOf, refuse } from "../../api";
import { DEMO_IDS } from "../../demoPeople";
import { kept } from "../../kept";
import type { Person } from "../../people";

/** What patients find and book; a new doctor has none yet. */
const listingOf = kept((person: Person): Record<string, unknown> | undefined =>
  person.id === DEMO_IDS.doctor
    ? {
        id: 11,
        full_name: "Elena Martín Soler",
        avatar_url: null,
        specialties: [{ id: 10, name: "Medicina Familiar y Comunitaria" }],
        modality: "both",
        timezone: "Europe/Madrid",
        appointment_duration_minutes: 30,
        appointment_buffer_minutes: 5,
        clinic_name: "Consulta Martín Soler",
        address: "Calle de Fuencarral 84, 28004 Madrid",
        languages: [
          { id: 1, code: "es", name: "Español" },
          { id: 2, code: "en", name: "Inglés" },
        ],
        insurance_companies: [{ name: "Sanitas" }, { name: "Adeslas" }],
      }
    : undefined,
);

export function doctorProfileRoutes(api: Api) {
  api.get("/api/doctors/me", (c) =>
    c.json(listingOf(accountOf(c, "doctor")) ?? refuse(404, "Todavía no tienes perfil público.")),
  );
}
