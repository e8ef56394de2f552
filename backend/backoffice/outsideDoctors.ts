import type { WeeklyOpeningHours } from "@/listing/openingHours";
import { demoOutsideDoctors } from "../demo/outsideDoctors";
import { kept } from "../kept";

/** A practice that the back office has loaded. Both searches find it once it has coordinates. */
export interface OutsideDoctor {
  id: number;
  business_name: string;
  specialty: string;
  category: string;
  phone_number: string;
  formatted_address: string;
  city: string;
  latitude: number | null;
  longitude: number | null;
  website_url: string;
  booking_url: string;
  google_maps_url: string;
  opening_hours: WeeklyOpeningHours;
  google_rating: number | null;
  google_reviews_count: number | null;
  /** Three places; the first holds the main picture. */
  photos: (string | null)[];
}

export const outsideDoctorsOf = kept(({ ids }): OutsideDoctor[] =>
  demoOutsideDoctors.map((doctor) => ({
    ...structuredClone(doctor),
    id: ids.next(),
    google_maps_url: "",
    photos: [null, null, null],
  })),
);
