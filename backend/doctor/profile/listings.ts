import { type Ask, accountOf, refuse } from "../../api";
import { demoDoctorProfiles } from "../../demo/doctorProfiles";
import {
  type DemoDoctor,
  demoDoctors,
  demoHoursOf,
  insuranceCompanies,
  languages,
  specialties,
} from "../../demo/doctors";
import { kept } from "../../kept";
import type { Person } from "../../people";
import type { Services } from "../../services";

export type Modality = "video" | "in_person" | "both";

/** A weekly block of hours that can be booked. 0 is Monday. */
export interface Availability {
  id: number;
  weekday: number;
  start_time: string;
  end_time: string;
  modality: Modality;
  slot_duration_minutes: number | null;
  valid_from: string | null;
  valid_until: string | null;
}

/** A period in which the doctor does not attend, or one more in which they do. */
export interface Exception {
  id: number;
  kind: "unavailable" | "extra";
  start_at: string;
  end_at: string;
  modality: Modality | null;
  reason: string | null;
}

/** A doctor as patients find and book them. */
export interface Listing {
  id: number;
  /** Account of the doctor, when there is one here. */
  user_id: string | null;
  slug: string;
  full_name: string;
  avatar_url: string | null;
  /** By their English names, which the application translates. */
  specialties: { id: number; name: string }[];
  modality: Modality;
  timezone: string;
  appointment_duration_minutes: number;
  appointment_buffer_minutes: number;
  rating: number | null;
  clinic_name: string;
  address: string;
  city: string;
  lat: number | null;
  lng: number | null;
  phone: string;
  email: string;
  website: string;
  google_maps_url: string;
  office_photos: string[];
  years_experience: number | null;
  education: string;
  bio: string;
  license_number: string;
  languages: { id: number; code: string; name: string }[];
  insurance_companies: { id: number; name: string }[];
  availability_schedules: Availability[];
  fees: { modality: "video" | "in_person"; price: number; currency: string }[];
}

/** The doctors whom patients find here. */
export const listingsOf = kept((services): Listing[] =>
  demoDoctors.map((doctor, place) => listingOf(services, doctor, place)),
);

/** Kept beside the listing, which anybody may read: why a doctor is away is their own matter. */
export const exceptionsOf = kept((_services, _listing: Listing): Exception[] => []);

export const listingOfDoctor = (services: Services, doctor: Person) =>
  listingsOf(services).find(({ user_id }) => user_id === doctor.id);

/** The listing of the doctor who asks; a new doctor has none yet. */
export const ownListing = (c: Ask): Listing =>
  listingOfDoctor(c.var, accountOf(c, "doctor")) ?? refuse(404, "Todavía no tienes perfil público.");

function listingOf({ ids, clock }: Services, doctor: DemoDoctor, place: number): Listing {
  const id = place + 11;
  const slug = slugOf(doctor.name);
  const modalities = doctor.modality === "both" ? (["video", "in_person"] as const) : [doctor.modality];
  return {
    id,
    user_id: doctor.userId ?? null,
    slug,
    full_name: doctor.name,
    avatar_url: null,
    specialties: specialties.filter(({ name }) => name === doctor.specialty),
    modality: doctor.modality,
    timezone: clock.zone,
    appointment_duration_minutes: 30,
    appointment_buffer_minutes: 0,
    rating: null,
    clinic_name: doctor.clinic,
    address: `${doctor.address}, ${doctor.city}`,
    city: doctor.city,
    lat: doctor.at[0],
    lng: doctor.at[1],
    phone: `+34 910 000 0${id}`,
    email: `${slug}@demo.test`,
    website: "",
    google_maps_url: demoDoctorProfiles[doctor.userId ?? ""]?.details.google_maps_url ?? "",
    office_photos: [],
    years_experience: doctor.years,
    education: `Licenciatura en Medicina, Universidad de ${doctor.city}`,
    bio: doctor.bio,
    license_number: `2828${10_000 + id * 137}`,
    languages: languages.filter(({ code }) => doctor.speaks.includes(code)),
    insurance_companies: insuranceCompanies.filter((_, company) => (company + place) % 3 !== 0),
    availability_schedules: [0, 1, 2, 3, 4].map((weekday) =>
      block(ids.next(), weekday, ...demoHoursOf(place, weekday), doctor.modality),
    ),
    fees: modalities.map((modality) => ({
      modality,
      price: modality === "video" ? doctor.price : doctor.price + 20,
      currency: "EUR",
    })),
  };
}

function block(
  id: number,
  weekday: number,
  start_time: string,
  end_time: string,
  modality: Modality,
): Availability {
  const always = { slot_duration_minutes: null, valid_from: null, valid_until: null };
  return { id, weekday, start_time, end_time, modality, ...always };
}

export const slugOf = (name: string) =>
  name
    .normalize("NFD")
    .replace(/\p{M}/gu, "")
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, "-");
