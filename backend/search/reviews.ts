/*
 * Keeps the reviews of doctors in one list per backend and serves the endpoints that read, add and
 * answer them. The list starts with demo reviews, and addReview appends to it. Replies change a
 * review in place, so the next reading by reviewsOf shows them. Reviews point to their listing by
 * reference, and those from patients also carry the id of the visit, which is how a second rating
 * of the same visit is found.
 */
import type { RatingSummary } from "@/listing/reviews/api";
import { type Api, type Ask, accountOf, bodyOf, patientOf, refuse, type Wire } from "../api";
import { demoDoctors } from "../demo/doctors";
import { demoReviewsOf } from "../demo/reviews";
import { daysAgoAt } from "../demo/when";
import { type Listing, listingOfDoctor, listingsOf } from "../doctor/profile/listings";
import { kept } from "../kept";
import type { Person } from "../people";
import type { Services } from "../services";
import { appointmentsOf } from "./appointments";

/**
 * `listing` and `appointment_id` are for internal matching and are removed by `published` before a
 * review leaves the backend. Demo reviews have a null `appointment_id`.
 */
interface Review {
  id: number;
  listing: Listing;
  appointment_id: number | null;
  patient_name: string;
  rating: number;
  comment: string | null;
  created_at: string;
  doctor_reply: string | null;
  doctor_replied_at: string | null;
}

/** Made at the first question, when a doctor may have registered already: nobody has rated that one. */
const allReviews = kept((services): Review[] =>
  listingsOf(services)
    .slice(0, demoDoctors.length)
    .flatMap((listing, doctor) =>
      demoReviewsOf(doctor).map(([patient_name, rating, comment, reply], place) => ({
        id: services.ids.next(),
        listing,
        appointment_id: null,
        patient_name,
        rating,
        comment,
        created_at: daysAgoAt(services.clock, doctor * 3 + place * 17 + 5, "19:40"),
        doctor_reply: reply,
        doctor_replied_at: reply && daysAgoAt(services.clock, doctor * 3 + place * 17 + 4, "14:10"),
      })),
    ),
);

/**
 * Each capital is kept and what follows it dropped, then two letters remain: "María José Pérez"
 * gives "MJP" and then "MJ".
 */
const published = ({ listing: _listing, appointment_id: _appointment, ...review }: Review) => ({
  ...review,
  patient_initials: review.patient_name.replace(/(\p{Lu})[^\p{Lu}]*/gu, "$1").slice(0, 2),
});

/** What patients say of a doctor, newest first. */
export function reviewsOf(services: Services, listing: Listing | undefined) {
  // Listings are compared by identity, so a copied listing would match no review. The filter makes
  // a new array, so sorting leaves the kept list in its order. An undefined listing gives an empty
  // summary.
  const reviews = allReviews(services)
    .filter((review) => review.listing === listing)
    .sort((one, other) => other.created_at.localeCompare(one.created_at));
  // The average has one decimal: ratings 5, 4 and 4 give 13 / 3 = 4.33, hence 4.3. Without reviews
  // it is 0, which avoids dividing by zero.
  const sum = reviews.reduce((total, { rating }) => total + rating, 0);
  return {
    total_reviews: reviews.length,
    average_rating: reviews.length ? Math.round((sum / reviews.length) * 10) / 10 : 0,
    reviews: reviews.map(published),
  } satisfies Wire<RatingSummary>;
}

/**
 * Checks only the range of the rating; that the visit is over, belongs to the patient and is still
 * unrated is up to the caller.
 */
export function addReview(
  services: Services,
  patient: Person,
  review: Pick<Review, "listing" | "appointment_id" | "rating" | "comment">,
) {
  if (review.rating < 1 || review.rating > 5) refuse(422, "Elige de una a cinco estrellas.");
  // The public name shows the first word and one letter of the second: "Lucía Martín Pérez" signs
  // as "Lucía M."
  const [first = "", last = ""] = patient.fullName.split(" ");
  allReviews(services).push({
    ...review,
    id: services.ids.next(),
    patient_name: `${first} ${last.slice(0, 1)}.`,
    created_at: services.clock.stamp(),
    doctor_reply: null,
    doctor_replied_at: null,
  });
}

export function reviewRoutes(api: Api) {
  api.get("/api/reviews/:id{[0-9]+}", (c) => {
    const listing = listingsOf(c.var).find(({ id }) => String(id) === c.req.param("id"));
    return c.json(reviewsOf(c.var, listing ?? refuse(404, "Médico no encontrado.")));
  });
  api.get("/api/reviews/mine/appointments", (c) => {
    const patient = patientOf(c);
    const own = new Set(
      appointmentsOf(c.var)
        .filter((appointment) => appointment.patient === patient)
        .map(({ id }) => id),
    );
    // Demo reviews have no appointment, and the empty array makes flatMap skip them.
    const rated = allReviews(c.var).flatMap(({ appointment_id }) => appointment_id ?? []);
    return c.json(rated.filter((id) => own.has(id)).map(String));
  });
  api.get("/api/reviews/mine/unavailable", (c) => {
    // A review is signed by the account: a relative's visits can't have one.
    const patient = patientOf(c);
    const ofRelative =
      patient === accountOf(c) ? [] : appointmentsOf(c.var).filter((one) => one.patient === patient);
    return c.json(ofRelative.filter(({ status }) => status === "completed").map(({ id }) => String(id)));
  });
  api.post("/api/reviews", async (c) => {
    const patient = accountOf(c, "patient");
    const {
      appointment_id,
      rating = 0,
      comment = null,
    } = await bodyOf(c, { appointment_id: "id", rating: "number", comment: "string" });
    // Both ids are compared as text, and the visit must be the account's own, not that of a
    // relative.
    const appointment = appointmentsOf(c.var).find(
      ({ id, patient: whose }) => String(id) === String(appointment_id) && whose === patient,
    );
    // An appointment that wasn't found has no status either, so it gets this same refusal.
    if (appointment?.status !== "completed") refuse(409, "Solo puedes valorar una cita que ya ha terminado.");
    if (allReviews(c.var).some((review) => review.appointment_id === appointment.id))
      refuse(409, "Ya has valorado esta cita.");
    addReview(c.var, patient, {
      listing: appointment.listing,
      appointment_id: appointment.id,
      rating,
      comment,
    });
    return c.json({ ok: true }, 201);
  });

  // A doctor for whom no listing is found gets zero reviews, not an error.
  api.get("/api/reviews/mine/received", (c) =>
    c.json(reviewsOf(c.var, listingOfDoctor(c.var, accountOf(c, "doctor")))),
  );
  api.put("/api/reviews/:id/reply", async (c) => {
    const review = receivedReview(c);
    const { reply = "" } = await bodyOf(c, { reply: "string" });
    // The length is measured before trimming, so 1000 letters and a trailing space are refused.
    if (!reply.trim() || reply.length > 1000) refuse(422, "La respuesta tiene de 1 a 1000 caracteres.");
    Object.assign(review, { doctor_reply: reply.trim(), doctor_replied_at: c.var.clock.stamp() });
    return c.json(published(review));
  });
  api.delete("/api/reviews/:id/reply", (c) => {
    // Removing a reply that doesn't exist gives the same 204.
    Object.assign(receivedReview(c), { doctor_reply: null, doctor_replied_at: null });
    return c.body(null, 204);
  });
}

/** The review in the path, when it is about the doctor who asks. */
function receivedReview(c: Ask): Review {
  // A review about another doctor gets the same 404 as one that doesn't exist.
  const doctor = accountOf(c, "doctor");
  return (
    allReviews(c.var).find(
      ({ id, listing }) => String(id) === c.req.param("id") && listing.user_id === doctor.id,
    ) ?? refuse(404, "Esta reseña ya no existe.")
  );
}
