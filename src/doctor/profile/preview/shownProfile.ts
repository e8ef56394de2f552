/*
 * Turns the stored profile into the values that the preview panels draw. Choosing between doubled
 * fields, filling gaps with words and completing addresses happen here, so the panels can print
 * what they get.
 */
import type { MapPosition } from "@/ui/map/MapView";
import {
  absoluteMediaUrl,
  type DoctorProfessionalProfile,
  type EducationEntry,
  givenLicence,
} from "../professionalProfile";

/**
 * "profile_picture" becomes "Profile Picture"; a file without a type gets the general words.
 */
const captionOf = (type: string | undefined) =>
  type ? type.replace("_", " ").replace(/\b\w/g, (letter) => letter.toUpperCase()) : "Imagen clínica";

/** What the preview says of a doctor, with words for what the profile lacks. */
export function shownProfile(profile: DoctorProfessionalProfile, apiUrl: string) {
  const { first_name = "", last_name = "", latitude, longitude, media = [], google_maps_url = "" } = profile;
  // Trimming keeps a lone first or last name tidy and leaves "" when both are missing, which
  // selects "Médico" without the title.
  const name = `${first_name} ${last_name}`.trim();
  // In each chain the first filled field wins. A made-up registration number counts as empty, so
  // the medical licence gets its turn.
  return {
    photo: absoluteMediaUrl(
      media.find(({ media_type }) => media_type === "profile_picture")?.file_url,
      apiUrl,
    ),
    name: name ? `Dr. ${name}` : "Médico",
    verified: profile.verification_status === "approved" || profile.verification_status === "verified",
    specialty: profile.specialty || "Especialidad no configurada",
    location: profile.address || [profile.city, profile.country].filter(Boolean).join(", "),
    about:
      profile.bio ||
      profile.professional_description ||
      "Este profesional aún no ha proporcionado una descripción sobre su trayectoria.",
    registration:
      givenLicence(profile.professional_registration_number) || givenLicence(profile.medical_license),
    college: profile.professional_college ?? "",
    files: media.map((file) => ({
      address: absoluteMediaUrl(file.file_url, apiUrl),
      caption: captionOf(file.media_type),
    })),
    mapLink: /^https?:\/\//i.test(google_maps_url) ? google_maps_url : undefined,
    position: latitude && longitude ? ([Number(latitude), Number(longitude)] as MapPosition) : undefined,
    educations: profile.educations ?? [],
  };
}

export type ShownProfile = ReturnType<typeof shownProfile>;

export function studyPeriod({ start_year, end_year }: EducationEntry): string {
  // A start without an end means the study goes on: 2015 alone gives "2015 - Actualidad", 2015 and
  // 2019 give "2015 - 2019". Without either year no dash is written.
  const end = end_year || (start_year && "Actualidad");
  return `${start_year || ""} ${end ? `- ${end}` : ""}`;
}
