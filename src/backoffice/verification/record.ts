import type { RecordId } from "@/core/ids";
import { type DoctorProfessionalProfile, givenLicence } from "@/doctor/profile/professionalProfile";
import type { Translate } from "@/i18n/lookup";
import { initialsOf } from "@/ui/Avatar";

/** One doctor's file. Any field may be missing, and an empty text counts as not given. */
export interface VerificationRecord extends DoctorProfessionalProfile {
  /** Unique only within its source. */
  id?: RecordId;
  source?: string;
  created_at?: string;
}

export type VerificationStatus = "verified" | "rejected" | "pending";

export const sourceOf = (record: VerificationRecord) => record.source || "doctor";

/** Files without an id can't be decided, but each of them can be looked at. */
export const verificationRecordKey = (record: VerificationRecord) =>
  `${sourceOf(record)}-${record.id ?? record.email ?? ""}`;

export const statusOf = ({ verification_status: status }: VerificationRecord): VerificationStatus =>
  status === "verified" || status === "rejected" ? status : "pending";

export const licenceOf = (record: VerificationRecord) => givenLicence(record.medical_license);

/** The number at the professional college. The registration may have put its made-up licence here too. */
export const registrationOf = (record: VerificationRecord) =>
  givenLicence(record.professional_registration_number);

/** How complete a file is, in percent. Only an approved one reaches 100. */
export function ConformityIndex(record: VerificationRecord): number {
  const status = statusOf(record);
  if (status !== "pending") return status === "verified" ? 100 : 0;
  const points =
    (record.identity_document_url ? 25 : 0) +
    (record.professional_registration_certificate_url ? 25 : 0) +
    (licenceOf(record) ? 15 : 0) +
    (record.specialty ? 10 : 0);
  return Math.min(85, 25 + points);
}

const TITLE = /^dra?\.?(\s+|$)/i;

const fullNameOf = ({ first_name = "", last_name = "" }: VerificationRecord) =>
  `${first_name} ${last_name}`.trim();

/** With exactly one title, whatever the stored name begins with. */
export function verificationDoctorName(record: VerificationRecord, t: Translate): string {
  const name = fullNameOf(record);
  const title = t(/^dra\.?(\s|$)/i.test(name) ? "verificationdetail_dra" : "verificationdetail_dr");
  return `${title} ${name.replace(TITLE, "").replace(TITLE, "")}`.trim();
}

export const verificationInitials = (record: VerificationRecord) => initialsOf(fullNameOf(record)) || "DR";

/** Some files hold the name of a clinic or of the service where the place belongs. */
const placeIn = (text = "") => (/clínic|telemedicina|telau/i.test(text) ? "" : text.trim());

export function verificationLocation(record: VerificationRecord, t: Translate): string {
  const places = new Set([
    placeIn(record.city),
    placeIn(record.residence_country) || placeIn(record.country),
  ]);
  return [...places].filter(Boolean).join(", ") || t("not_specified");
}

/** What the picker offers: the files that the search finds, and always the one on show. */
export function pickerChoices(records: VerificationRecord[], search: string, shown: VerificationRecord) {
  const wanted = search.toLowerCase();
  const found = (record: VerificationRecord) =>
    [fullNameOf(record), record.specialty, licenceOf(record)].some((text) =>
      text?.toLowerCase().includes(wanted),
    );
  return records.filter((record) => record === shown || found(record));
}
