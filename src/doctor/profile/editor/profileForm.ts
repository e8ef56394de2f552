import { parseCareLanguages } from "../fields/careLanguages";
import { yearsIn } from "../fields/years";
import { absoluteMediaUrl, type DoctorProfessionalProfile, givenLicence } from "../professionalProfile";

/** The editable copy of a record. Its names are those that the save sends, not always the record's. */
export function fillProfileForm(record: DoctorProfessionalProfile) {
  return {
    first_name: record.first_name ?? "",
    last_name: record.last_name ?? "",
    birth_date: record.date_of_birth || record.birth_date || "",
    country: record.country || record.residence_country || "",
    phone: record.phone ?? "",
    email: record.email ?? "",
    address: record.address ?? "",
    city: record.city ?? "",
    postal_code: record.postal_code ?? "",
    latitude: record.latitude ?? ("" as number | string),
    longitude: record.longitude ?? ("" as number | string),
    website: record.website ?? "",
    specialty: record.specialty ?? "",
    colegiated_number: givenLicence(record.medical_license),
    years_experience: String(record.years_experience || record.years_of_experience || ""),
    professional_college: record.professional_college ?? "",
    subspecialties: record.subspecialties ?? "",
    insurance_company: record.insurance_company ?? "",
    google_maps_url: record.google_maps_url ?? "",
    languages: record.languages || "Español",
    bio: record.bio || record.professional_description || "",
    presentation_video_url: record.presentation_video_url ?? "",
    clinic_video_url: record.clinic_video_url ?? "",
  };
}

export type ProfileForm = ReturnType<typeof fillProfileForm>;
export type ProfileText = Exclude<keyof ProfileForm, "latitude" | "longitude" | "languages">;

function degreesOf(value: number | string): number | null {
  const degrees = Number.parseFloat(String(value));
  return Number.isFinite(degrees) ? degrees : null;
}

/** Without a licence typed none is sent, so that the backend keeps what holds its place. */
export function profileSaveBody(form: ProfileForm) {
  const licence = form.colegiated_number.trim();
  return {
    ...form,
    latitude: degreesOf(form.latitude),
    longitude: degreesOf(form.longitude),
    years_of_experience: yearsIn(form.years_experience),
    ...(licence && { medical_license: licence }),
  };
}

const IDENTITY_TYPES = ["identity_doc", "identity_document"];
const CERTIFICATE_TYPES = ["colegiation_cert", "certificate"];
const NOT_IN_GALLERY = [...IDENTITY_TYPES, ...CERTIFICATE_TYPES, "profile_picture"];

const holds = ({ media = [] }: DoctorProfessionalProfile, types: string[]) =>
  media.some(({ media_type = "" }) => types.includes(media_type));

export const hasIdentityDocument = (record: DoctorProfessionalProfile) =>
  holds(record, IDENTITY_TYPES) || Boolean(record.identity_document_url?.trim());

export const hasCertificate = (record: DoctorProfessionalProfile) =>
  holds(record, CERTIFICATE_TYPES) || Boolean(record.professional_registration_certificate_url?.trim());

export const galleryOf = ({ media = [] }: DoctorProfessionalProfile) =>
  media.filter(({ media_type = "" }) => !NOT_IN_GALLERY.includes(media_type));

/** An avatar that was uploaded as such is newer than the portraits among the files. */
export function profileAvatarUrl({ profile_picture_url, media }: DoctorProfessionalProfile, apiUrl: string) {
  const portrait = media?.findLast(({ media_type }) => media_type === "profile_picture");
  const own = !portrait || profile_picture_url?.includes("/api/public/avatars/");
  return absoluteMediaUrl(own ? profile_picture_url : portrait.file_url, apiUrl);
}

/** In whole percent. */
export function profileCompleteness(form: ProfileForm, record: DoctorProfessionalProfile, avatar?: string) {
  const texts = [
    form.first_name,
    form.last_name,
    form.email,
    form.phone,
    form.address,
    form.city,
    form.country,
    form.specialty,
    form.years_experience,
    form.subspecialties,
  ];
  const items = [
    ...texts.map((text) => text.trim()),
    parseCareLanguages(form.languages).length,
    avatar,
    hasIdentityDocument(record),
    hasCertificate(record),
  ];
  return Math.round((items.filter(Boolean).length / items.length) * 100);
}
