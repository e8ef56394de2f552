import type { MapsLinkPreview, PracticeListing } from "../practice";

/** The listing with what was read behind `link`. What was not found stays as the doctor wrote it. */
export const withFoundPlace = (
  listing: PracticeListing,
  found: MapsLinkPreview,
  link: string,
): PracticeListing => ({
  ...listing,
  business_name: found.name || listing.business_name,
  formatted_address: found.address || listing.formatted_address,
  latitude: found.lat ?? listing.latitude,
  longitude: found.lng ?? listing.longitude,
  google_maps_url: found.maps_url || link,
});
