import {
  EMPTY_EXTERNAL_LISTING,
  type ExternalDoctorListing,
  type ExternalListingPreview,
  isPhotoAddress,
  type ListingFields,
  type Photos,
} from "@/backoffice/external/listing";
import { WEEKDAY_KEYS } from "@/listing/openingHours";
import { type Api, type Ask, bodyOf, refuse, type Wire } from "../api";
import { demoOutsideDoctors } from "../demo/outsideDoctors";
import { placeBehind } from "../doctor/profile/mapLinks";
import { pictureOf } from "../doctor/profile/uploads";
import { kept } from "../kept";
import { requireStaff } from "./staff";

/** A practice that the back office has loaded. Both searches find it once it has coordinates. */
export interface OutsideDoctor extends ListingFields {
  id: number;
  photos: Photos;
}

export const outsideDoctorsOf = kept(({ ids }): OutsideDoctor[] =>
  demoOutsideDoctors.map((doctor) => ({
    ...structuredClone(doctor),
    id: ids.next(),
    google_maps_url: "",
    photos: [null, null, null],
  })),
);

const BASE = "/api/doctors/google-profile/external";

const fields = {
  business_name: "string",
  specialty: "string",
  category: "string",
  phone_number: "string",
  formatted_address: "string",
  city: "string",
  latitude: "number",
  longitude: "number",
  website_url: "string",
  booking_url: "string",
  google_maps_url: "string",
  opening_hours: Object.fromEntries(WEEKDAY_KEYS.map((day) => [day, "string" as const])),
  google_rating: "number",
  google_reviews_count: "number",
} as const;

const answerOf = (doctor: OutsideDoctor) =>
  ({ ...doctor, photo_url: doctor.photos[0] }) satisfies Wire<ExternalDoctorListing>;

function doctorOf(c: Ask, id = c.req.param("id")): OutsideDoctor {
  requireStaff(c);
  return (
    outsideDoctorsOf(c.var).find((doctor) => String(doctor.id) === id) ??
    refuse(404, "Este médico ya no existe.")
  );
}

function setPhoto(c: Ask, doctor: OutsideDoctor, photo: string | null) {
  const slot = Number(c.req.param("position")) - 1;
  c.var.files.drop(doctor.photos[slot] ?? "");
  doctor.photos[slot] = photo;
  return c.json(answerOf(doctor));
}

/** A search names what was looked for, and no place. */
function previewOf(link: string | undefined): ExternalListingPreview {
  const place = placeBehind(link);
  const searched = new URL(place.maps_url!).searchParams.get("q");
  return searched ? { name: searched, maps_url: place.maps_url } : place;
}

export function outsideDoctorRoutes(api: Api) {
  api.get(BASE, (c) => {
    requireStaff(c);
    const wanted = (c.req.query("query") ?? "").toLowerCase();
    const found = outsideDoctorsOf(c.var).filter(({ business_name, city, specialty }) =>
      [business_name, city, specialty].some((text) => text.toLowerCase().includes(wanted)),
    );
    return c.json(found.map(answerOf));
  });

  api.post(`${BASE}/preview`, async (c) => {
    requireStaff(c);
    return c.json(previewOf((await bodyOf(c, { url: "string" })).url));
  });

  api.post(BASE, async (c) => {
    requireStaff(c);
    const given = Object.entries(await bodyOf(c, fields)).filter(([, value]) => value !== undefined);
    const saved: ListingFields = { ...EMPTY_EXTERNAL_LISTING, ...Object.fromEntries(given) };
    if (!saved.business_name.trim()) refuse(422, "El nombre es obligatorio.");
    const id = c.req.query("profile_id");
    if (id) return c.json(answerOf(Object.assign(doctorOf(c, id), saved)));
    const doctor = { ...saved, id: c.var.ids.next(), photos: [null, null, null] };
    outsideDoctorsOf(c.var).unshift(doctor);
    return c.json(answerOf(doctor), 201);
  });

  api.delete(`${BASE}/:id`, (c) => {
    const doctor = doctorOf(c);
    const all = outsideDoctorsOf(c.var);
    all.splice(all.indexOf(doctor), 1);
    for (const photo of doctor.photos) c.var.files.drop(photo ?? "");
    return c.body(null, 204);
  });

  const PHOTO = `${BASE}/:id/photos/:position{[123]}`;
  api.post(PHOTO, async (c) => setPhoto(c, doctorOf(c), c.var.files.keep(await pictureOf(c))));
  api.delete(PHOTO, (c) => setPhoto(c, doctorOf(c), null));
  api.post(`${PHOTO}/from-url`, async (c) => {
    const doctor = doctorOf(c);
    const { url = "" } = await bodyOf(c, { url: "string" });
    if (!isPhotoAddress(url)) refuse(422, "El enlace debe empezar por https://");
    // Nothing is fetched: a picture of the site stands for the copy.
    return setPhoto(c, doctor, `${c.var.address}/images/telau_emblem.png`);
  });
}
