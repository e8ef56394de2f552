import { type OfficePhoto, wholePractice } from "@/doctor/profile/practice";
import { WEEKDAY_KEYS } from "@/listing/openingHours";
import { type Api, type Ask, accountOf, bodyOf, refuse } from "../../api";
import type { Person } from "../../people";
import { placeBehind } from "./mapLinks";
import { carryToListing, fileOf, officePhotosOf } from "./profiles";
import { pictureOf } from "./uploads";

const BASE = "/api/doctors/google-profile";

function practiceOf(c: Ask, doctor: Person) {
  const { practice, details } = fileOf(c.var, doctor);
  if (!practice) refuse(404, "Todavía no tienes ficha.");
  return { ...practice, google_maps_url: details.google_maps_url ?? "" };
}

/** Puts a picture in the place that the address names, or empties it. */
function placePhoto(c: Ask, doctor: Person, picture?: File) {
  const position = Number(c.req.param("position"));
  const { officePhotos } = fileOf(c.var, doctor);
  c.var.files.drop(officePhotos.get(position) ?? "");
  if (picture) officePhotos.set(position, c.var.files.keep(picture));
  else officePhotos.delete(position);
  carryToListing(c.var, doctor);
  return c.json(officePhotosOf(c.var, doctor) satisfies OfficePhoto[]);
}

export function practiceRoutes(api: Api) {
  const preview = async (c: Ask) => c.json(placeBehind((await bodyOf(c, { url: "string" })).url));
  api.post(`${BASE}/preview/public`, preview);
  api.post(`${BASE}/preview`, (c) => accountOf(c, "doctor") && preview(c));

  api.get(`${BASE}/me`, (c) => c.json(practiceOf(c, accountOf(c, "doctor"))));
  api.put(`${BASE}/me`, async (c) => {
    const doctor = accountOf(c, "doctor");
    const sent = await bodyOf(c, {
      business_name: "string",
      category: "string",
      phone_number: "string",
      formatted_address: "string",
      latitude: "number",
      longitude: "number",
      website_url: "string",
      booking_url: "string",
      google_maps_url: "string",
      opening_hours: Object.fromEntries(WEEKDAY_KEYS.map((day) => [day, "string" as const])),
    });
    const file = fileOf(c.var, doctor);
    file.practice = wholePractice({ ...sent, last_synced_at: c.var.clock.stamp() });
    file.details.google_maps_url = sent.google_maps_url;
    carryToListing(c.var, doctor);
    return c.json(practiceOf(c, doctor));
  });

  const photo = `${BASE}/me/photos/:position{[1-3]}`;
  api.get(`${BASE}/me/photos`, (c) => c.json(officePhotosOf(c.var, accountOf(c, "doctor"))));
  api.post(photo, async (c) => placePhoto(c, accountOf(c, "doctor"), await pictureOf(c)));
  api.delete(photo, (c) => placePhoto(c, accountOf(c, "doctor")));
}
