import type { WeeklyOpeningHours } from "@/listing/openingHours";

/** The consulting room as a place on the map. Further fields of the backend's travel back with it. */
export interface PracticeListing {
  business_name: string;
  category: string;
  phone_number: string;
  formatted_address: string;
  latitude: number | null;
  longitude: number | null;
  website_url: string;
  booking_url: string;
  google_maps_url: string;
  opening_hours: WeeklyOpeningHours;
  last_synced_at?: string;
}

/** What the backend reads behind a link to a place on the map. */
export interface MapsLinkPreview {
  name?: string;
  address?: string;
  lat?: number;
  lng?: number;
  maps_url?: string;
}

export interface OfficePhoto {
  /** 1 to 3; the first is the main one. */
  position: number;
  photo_url: string;
}

const EMPTY_PRACTICE_LISTING: PracticeListing = {
  business_name: "",
  category: "",
  phone_number: "",
  formatted_address: "",
  latitude: null,
  longitude: null,
  website_url: "",
  booking_url: "",
  google_maps_url: "",
  opening_hours: {},
};

/** A record laid over the empty one, so that each of its fields can be edited. */
export function wholePractice(record: Partial<PracticeListing> | undefined): PracticeListing {
  const filled = Object.entries(record ?? {}).filter(
    ([field, value]) => (value !== null && value !== undefined) || !(field in EMPTY_PRACTICE_LISTING),
  );
  return { ...EMPTY_PRACTICE_LISTING, ...Object.fromEntries(filled) };
}
