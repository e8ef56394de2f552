import { type BackendAccess, unlessRefused } from "@/core/request";
import { getOwnListing } from "@/doctor/workspace/api";
import { getRatingSummary, NO_REVIEWS, type RatingSummary } from "@/listing/reviews/api";
import { getProfessionalProfile } from "../editor/api";
import type { DoctorProfessionalProfile } from "../professionalProfile";
import { listBlocks } from "../schedule/api";

interface Preview {
  profile: DoctorProfessionalProfile;
  hasHours: boolean;
  reviews: RatingSummary;
}

/** As much as can be had. A refusal leaves its part empty; without an answer nothing more is asked. */
export async function loadPreview(access: BackendAccess, userId: string): Promise<Preview> {
  const preview: Preview = { profile: {}, hasHours: false, reviews: NO_REVIEWS };
  try {
    preview.profile = (await unlessRefused(getProfessionalProfile(access))) ?? {};
    preview.hasHours = Boolean((await unlessRefused(listBlocks(access)))?.length);
    // Reviews are kept under the listing.
    const id = (await unlessRefused(getOwnListing(access)))?.id ?? userId;
    preview.reviews = { ...NO_REVIEWS, ...(await unlessRefused(getRatingSummary(access, id))) };
  } catch (error) {
    if (!access.signal?.aborted) console.error("Error cargando la vista previa:", error);
  }
  return preview;
}
