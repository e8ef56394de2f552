/*
 * Gives a doctor the public booking address of their listing with its QR code, and lets them
 * change the slug in it. Both routes answer through linkOf, so the code matches the current slug.
 */
import type { BookingLink } from "@/doctor/practice/reputation/api";
import { type Api, bodyOf, refuse } from "../../api";
import { qrOf } from "../../qr";
import type { Services } from "../../services";
import { type Listing, listingsOf, ownListing } from "../profile/listings";

async function linkOf({ address }: Services, { slug }: Listing): Promise<BookingLink> {
  const url = `${address}/dr/${slug}`;
  return { url, slug, qr_png_base64: await qrOf(url) };
}

export function linkRoutes(api: Api) {
  api.get("/api/doctors/me/link", async (c) => c.json(await linkOf(c.var, ownListing(c))));

  api.put("/api/doctors/me/link", async (c) => {
    const listing = ownListing(c);
    const { slug = "" } = await bodyOf(c, { slug: "string" });
    if (!/^[a-z0-9-]{3,60}$/.test(slug)) refuse(422, "El enlace no es válido.");
    // The doctor's own listing is skipped, so saving an unchanged slug succeeds.
    if (listingsOf(c.var).some((other) => other !== listing && other.slug === slug))
      refuse(409, "Ese enlace ya lo usa otro médico.");
    listing.slug = slug;
    return c.json(await linkOf(c.var, listing));
  });
}
