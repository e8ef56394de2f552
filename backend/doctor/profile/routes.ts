import type { DoctorListing } from "@/doctor/workspace/api";
import { type Api, type Ask, accountOf, refuse, type Wire } from "../../api";
import { type Listing, listingsOf } from "./listings";

/** How patients find the doctor who asks; a new doctor has no listing yet. */
function ownListing(c: Ask): Listing {
  const doctor = accountOf(c, "doctor");
  const own = listingsOf(c.var).find(({ user_id }) => user_id === doctor.id);
  return own ?? refuse(404, "Todavía no tienes perfil público.");
}

export function doctorProfileRoutes(api: Api) {
  api.get("/api/doctors/me", (c) => c.json({ ...ownListing(c) } satisfies Wire<DoctorListing>));
}
