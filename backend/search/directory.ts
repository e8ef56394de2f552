import { translateSpecialty } from "@/i18n/catalogTranslations";
import { type Api, type Ask, countOf, refuse } from "../api";
import { insuranceCompanies, languages, specialties } from "../demo/doctors";
import { type Listing, listingsOf } from "../doctor/profile/listings";
import { shaped } from "../shapes";
import { bookedTimes } from "./appointments";
import { reviewsOf } from "./reviews";
import { slotsOf } from "./slots";

/** The listing that an address names. */
function listingFrom(c: Ask, id: string | undefined): Listing {
  return (
    listingsOf(c.var).find((listing) => String(listing.id) === id) ?? refuse(404, "Médico no encontrado.")
  );
}

export function directoryRoutes(api: Api) {
  api.get("/api/specialties", (c) => c.json(specialties));
  api.get("/api/languages", (c) => c.json(languages));
  api.get("/api/insurance-companies", (c) => c.json(insuranceCompanies));

  api.get("/api/specialists", (c) =>
    c.json(
      listingsOf(c.var).map((listing) => ({
        id: listing.id,
        user_id: listing.user_id,
        full_name: listing.full_name,
        specialty: translateSpecialty(listing.specialties[0]?.name, "es"),
        photo_url: listing.avatar_url,
        verified: true,
        experience_years: listing.years_experience,
        city: listing.city,
        location: listing.address,
        bio: listing.bio,
        languages: listing.languages.map(({ name }) => name).join(", "),
        availability_schedule: { dias: "Lun-Vie" },
        license_number: listing.license_number,
        professional_college: `Colegio de Médicos de ${listing.city}`,
        clinic_photos: listing.office_photos,
        educations: [{ degree: "Licenciatura en Medicina", institution: `Universidad de ${listing.city}` }],
      })),
    ),
  );

  // Numbers only: "/api/doctors/me" belongs to the doctor's own profile.
  api.get("/api/doctors/:id{[0-9]+}", (c) => {
    const listing = listingFrom(c, c.req.param("id"));
    return c.json({ ...listing, rating: reviewsOf(c.var, listing).average_rating || null });
  });
  api.get("/api/doctors/:id{[0-9]+}/fees", (c) => c.json(listingFrom(c, c.req.param("id")).fees));
  api.get("/api/doctors/:id{[0-9]+}/slots", (c) => {
    const listing = listingFrom(c, c.req.param("id"));
    const { from = c.var.clock.today() } = shaped(c.req.query(), { from: "date" });
    const days = countOf(c, "days", { usual: 21, most: 366 });
    const booked = bookedTimes(c.var, listing);
    return c.json(
      slotsOf(listing, from.slice(0, 10), days, c.var.clock.now()).filter(({ start }) => !booked.has(start)),
    );
  });

  api.get("/api/public/doctors/:slug", (c) => {
    const listing =
      listingsOf(c.var).find(({ slug }) => slug === c.req.param("slug")) ??
      refuse(404, "Médico no encontrado.");
    return c.json({
      ...listing,
      specialties: listing.specialties.map(({ name }) => name),
      weekly: listing.availability_schedules.map(({ weekday, start_time, end_time, modality }) => ({
        weekday,
        start: start_time,
        end: end_time,
        modality,
      })),
      reviews: reviewsOf(c.var, listing),
    });
  });
}
