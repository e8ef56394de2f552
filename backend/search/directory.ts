/*
 * Serves the public side of the doctors: the lists to search by, the directory, and a doctor's
 * page, fees and free slots. The routes start from a published listing, found by number or by
 * slug, and shape it for the screen that asks. Reviews and slots are worked out at each request
 * from the listing found. Directory entries also draw on the doctor's own file where an account is
 * linked to the listing.
 */
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { type DoctorListing, holdsOn, toHourMinute } from "@/listing/doctorListing";
import type { DoctorFee } from "@/listing/fees/fees";
import type { BookingSlot } from "@/search/booking/api";
import type { DirectorySpecialist } from "@/search/directory/api";
import type { PublicDoctorListing } from "@/search/doctor/api";
import { type Api, countOf, refuse, type Wire } from "../api";
import { insuranceCompanies, languages, specialties } from "../demo/doctors";
import type { Listing } from "../doctor/profile/listings";
import { fileOf } from "../doctor/profile/profiles";
import type { Services } from "../services";
import { shaped } from "../shapes";
import { freeSlots } from "./appointments";
import { listingNamed, publishedListings } from "./published";
import { reviewsOf } from "./reviews";

/** The directory's chip and the referrals call a family doctor's field "Medicina General". */
const directorySpecialty = (name: string | undefined) =>
  translateSpecialty(name === "Family and Community Medicine" ? "General Medicine" : name, "es");

/**
 * A listing need not belong to an account. Without one there is no file, so the college and the
 * education are made up from the listing's city and the videos stay undefined.
 */
function directoryEntry(services: Services, listing: Listing) {
  const doctor = listing.user_id ? services.people.byId(listing.user_id) : undefined;
  const file = doctor && fileOf(services, doctor);
  return {
    id: listing.id,
    user_id: listing.user_id,
    full_name: listing.full_name,
    specialty: directorySpecialty(listing.specialties[0]?.name),
    photo_url: listing.avatar_url,
    verified: true,
    experience_years: listing.years_experience,
    city: listing.city,
    location: listing.address,
    bio: listing.bio,
    languages: listing.languages.map(({ name }) => name).join(", "),
    availability_schedule: listing.availability_schedules.length > 0 ? { dias: "Lun-Vie" } : null,
    license_number: listing.license_number,
    professional_college: file ? file.details.professional_college : `Colegio de Médicos de ${listing.city}`,
    presentation_video_url: file?.details.presentation_video_url,
    clinic_video_url: file?.details.clinic_video_url,
    clinic_photos: listing.office_photos,
    educations: file?.educations ?? [
      { degree: "Licenciatura en Medicina", institution: `Universidad de ${listing.city}` },
    ],
  } satisfies Wire<DirectorySpecialist>;
}

export function directoryRoutes(api: Api) {
  api.get("/api/specialties", (c) => c.json(specialties));
  api.get("/api/languages", (c) => c.json(languages));
  api.get("/api/insurance-companies", (c) => c.json(insuranceCompanies));
  api.get("/api/specialists", (c) =>
    c.json(publishedListings(c.var).map((listing) => directoryEntry(c.var, listing))),
  );

  // Numbers only: "/api/doctors/me" belongs to the doctor's own profile.
  api.get("/api/doctors/:id{[0-9]+}", (c) => {
    const listing = listingNamed(c.var, c.req.param("id"));
    // An average of zero becomes null, so that a doctor without a rating is not shown as rated 0.
    const record = { ...listing, rating: reviewsOf(c.var, listing).average_rating || null };
    return c.json(record satisfies Wire<DoctorListing>);
  });
  api.get("/api/doctors/:id{[0-9]+}/fees", (c) =>
    c.json(listingNamed(c.var, c.req.param("id")).fees satisfies DoctorFee[]),
  );
  api.get("/api/doctors/:id{[0-9]+}/slots", (c) => {
    const listing = listingNamed(c.var, c.req.param("id"));
    // Without `from` the search starts today, by the backend's clock.
    const { from = c.var.clock.today() } = shaped(c.req.query(), { from: "date" });
    const days = countOf(c, "days", { usual: 21, most: 366 });
    // A date may come with a time; the first ten characters keep the day, so "2030-05-06T10:00"
    // becomes "2030-05-06".
    return c.json(freeSlots(c.var, listing, from.slice(0, 10), days) satisfies BookingSlot[]);
  });

  api.get("/api/public/doctors/:slug", (c) => {
    // Searching the published listings alone gives an unpublished doctor's slug the same 404 as an
    // unknown one.
    const listing =
      publishedListings(c.var).find(({ slug }) => slug === c.req.param("slug")) ??
      refuse(404, "Médico no encontrado.");
    const today = c.var.clock.today();
    // The listing is spread first, so the fields after it replace its own: `specialties` becomes a
    // list of names. `weekly` keeps the blocks that hold today and sorts them by weekday, then by
    // start, so Monday's 09:00 comes before its 16:00.
    return c.json({
      ...listing,
      specialties: listing.specialties.map(({ name }) => name),
      weekly: listing.availability_schedules
        .filter((block) => holdsOn(block, today))
        .map(({ weekday, start_time, end_time, modality }) => ({
          weekday,
          start: toHourMinute(start_time),
          end: toHourMinute(end_time),
          modality,
        }))
        .sort((one, other) => one.weekday - other.weekday || one.start.localeCompare(other.start)),
      reviews: reviewsOf(c.var, listing),
    } satisfies Wire<PublicDoctorListing>);
  });
}
