import type { RecordId } from "@/core/ids";
import type { InDoubt } from "@/core/lostAnswer";
import type { MapsLinkPreview } from "@/doctor/profile/practice";
import type { WeeklyOpeningHours } from "@/listing/openingHours";

/** All that is saved of a doctor or a centre without an account: these fields and no others. */
export const EMPTY_EXTERNAL_LISTING = {
  business_name: "",
  specialty: "",
  category: "",
  phone_number: "",
  formatted_address: "",
  city: "",
  latitude: null as number | null,
  longitude: null as number | null,
  website_url: "",
  booking_url: "",
  google_maps_url: "",
  opening_hours: {} as WeeklyOpeningHours,
  google_rating: null as number | null,
  google_reviews_count: null as number | null,
};

export type ListingFields = typeof EMPTY_EXTERNAL_LISTING;

/** Three places; the first holds the main picture. */
export type Photos = (string | null)[];

export interface ExternalDoctorListing extends Partial<ListingFields> {
  id: RecordId;
  photos?: Photos;
  photo_url?: string;
}

/** What the backend reads behind a link to the map. */
export interface ExternalListingPreview extends MapsLinkPreview {
  specialty?: string;
  city?: string;
  phone?: string;
  website?: string;
  booking?: string;
  opening_hours?: WeeklyOpeningHours;
  category?: string;
  google_rating?: number;
  google_reviews_count?: number;
  photos?: Photos;
}

/** A change of a photo that goes with the next save: a file, or an address as typed. */
export type PendingPhoto = { file: File } | { url: string };

const NUMBERS = ["latitude", "longitude", "google_rating", "google_reviews_count"] as const;
type NumberField = (typeof NUMBERS)[number];

/** The numbers stay texts while they are typed: "40.0" is on its way to "40.05". */
export type ListingForm = Omit<ListingFields, NumberField> & Record<NumberField, string>;

/** The record in the form, with all that is not saved yet. */
export interface Draft {
  /** None until it is saved. */
  id?: RecordId;
  /** As what it was last saved since it was put into the form. */
  lastSave?: ListingFields;
  /** Goes with the record through all that is typed. */
  inDoubt: InDoubt<ExternalDoctorListing>;
  form: ListingForm;
  /** The form as it was opened or last saved. */
  stored: ListingForm;
  link: string;
  saved: Photos;
  pending: (PendingPhoto | undefined)[];
}

export const SLOTS = [0, 1, 2];

export function draftOf(record?: ExternalDoctorListing): Draft {
  const fields = Object.entries(EMPTY_EXTERNAL_LISTING).map(([name, empty]) => {
    const value = record?.[name as keyof ListingFields] ?? empty;
    return [name, NUMBERS.includes(name as NumberField) ? String(value ?? "") : value];
  });
  const form = Object.fromEntries(fields);
  return {
    id: record?.id,
    inDoubt: {},
    form,
    stored: form,
    link: record?.google_maps_url ?? "",
    saved: record?.photos ?? [record?.photo_url ?? null],
    pending: [],
  };
}

/** A link alone is no work yet. */
export const isUnsaved = ({ form, stored, pending }: Draft) =>
  pending.some(Boolean) || JSON.stringify(form) !== JSON.stringify(stored);

export function fieldsOf({ form, link }: Draft): ListingFields {
  const numberOf = (text: string) => (text === "" ? null : Number(text));
  return {
    ...form,
    latitude: numberOf(form.latitude),
    longitude: numberOf(form.longitude),
    google_maps_url: form.google_maps_url || link.trim(),
    google_rating: numberOf(form.google_rating),
    google_reviews_count: numberOf(form.google_reviews_count),
  };
}

/** After a save, a link to another place is the next doctor's. A record without a place can still be given one. */
export function leadsElsewhere({ lastSave }: Draft, found: ExternalListingPreview, link: string): boolean {
  const { google_maps_url: place, latitude } = lastSave ?? EMPTY_EXTERNAL_LISTING;
  return (place !== "" || latitude !== null) && place !== found.maps_url && place !== link;
}

/** What was found goes over the form; what was not stays as typed. Its photos take the free places. */
export function withPreview(draft: Draft, found: ExternalListingPreview, link: string): Draft {
  const { form } = draft;
  const offered = (found.photos ?? []).flatMap((url) => (url ? { url } : []));
  return {
    ...draft,
    link: found.maps_url || draft.link,
    pending: SLOTS.map((slot) => draft.pending[slot] ?? (draft.saved[slot] ? undefined : offered.shift())),
    form: {
      business_name: found.name || form.business_name,
      specialty: found.specialty || form.specialty,
      category: found.category || form.category,
      phone_number: found.phone || form.phone_number,
      formatted_address: found.address || form.formatted_address,
      city: found.city || form.city,
      latitude: String(found.lat ?? form.latitude),
      longitude: String(found.lng ?? form.longitude),
      website_url: found.website || form.website_url,
      booking_url: found.booking || form.booking_url,
      google_maps_url: found.maps_url || link,
      opening_hours: { ...form.opening_hours, ...found.opening_hours },
      google_rating: String(found.google_rating ?? form.google_rating),
      google_reviews_count: String(found.google_reviews_count ?? form.google_reviews_count),
    },
  };
}

export const withPending = (draft: Draft, slot: number, photo: PendingPhoto | undefined): Draft => ({
  ...draft,
  pending: SLOTS.map((other) => (other === slot ? photo : draft.pending[other])),
});

/** An empty box, or the saved address typed back, changes nothing. */
export function withTypedPhoto(draft: Draft, slot: number, url: string): Draft {
  const unchanged = url.trim() === "" || url.trim() === draft.saved[slot];
  return withPending(draft, slot, unchanged ? undefined : { url });
}

export const PHOTO_TYPES = ["image/jpeg", "image/png", "image/webp"];

export const isPhotoAddress = (url: string) => /^https?:\/\/\S+$/i.test(url.trim());
