import { refuse } from "../api";
import { listingsOf } from "../doctor/profile/listings";
import type { Services } from "../services";

/** The listings that patients may find: a doctor's own only once they are verified. */
export const publishedListings = (services: Services) =>
  listingsOf(services).filter(({ user_id }) => !user_id || services.people.byId(user_id)?.verified);

export const listingNamed = (services: Services, id: string | number | undefined) =>
  publishedListings(services).find((listing) => String(listing.id) === String(id)) ??
  refuse(404, "Médico no encontrado.");
