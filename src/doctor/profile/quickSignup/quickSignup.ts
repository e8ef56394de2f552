import { SHORTEST_PASSWORD } from "@/account/signUpRules";
import type { BackendAccess } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";
import type { CapturedFile } from "../camera/capturedFile";
import type { PracticeListing } from "../practice";
import { register, type Upload } from "../registration/api";
import { withDialCode } from "../registration/signupForm";

export interface QuickSignupForm {
  fullName: string;
  googleMapsUrl: string;
  specialty: string;
  country: string;
  phoneCode: string;
  phone: string;
  email: string;
  password: string;
  acceptedTerms: boolean;
  certificate?: CapturedFile;
  listing?: PracticeListing;
}

export const EMPTY_QUICK_SIGNUP: QuickSignupForm = {
  fullName: "",
  googleMapsUrl: "",
  specialty: "",
  country: "",
  phoneCode: "+34",
  phone: "",
  email: "",
  password: "",
  acceptedTerms: false,
};

const wordsOf = (name: string) => name.trim().split(/\s+/);

export function quickSignupProblem(form: QuickSignupForm): TextKey | undefined {
  if (!form.acceptedTerms) return "dcf_error_terms";
  if (wordsOf(form.fullName).length < 2) return "dcf_error_name";
  return form.password.length < SHORTEST_PASSWORD ? "dcf_error_password" : undefined;
}

function quickSignupRequest(form: QuickSignupForm, language: string) {
  const [first_name, ...surnames] = wordsOf(form.fullName);
  return {
    first_name,
    last_name: surnames.join(" "),
    email: form.email.trim(),
    password: form.password,
    specialty: form.specialty,
    residence_country: form.country,
    phone: withDialCode(form.phoneCode, form.phone),
    google_maps_url: form.googleMapsUrl.trim() || null,
    language: ["en", "fr", "ar"].includes(language) ? language : "es",
  };
}

const cardUpload = (file: File): Upload => ({
  mediaType: "certificate",
  file,
  document: "dcf_certificate",
  warnings: {
    refused: "La tarjeta profesional no se pudo subir:",
    lost: "Error subiendo la tarjeta profesional:",
  },
});

export function submitQuickSignup(access: BackendAccess, form: QuickSignupForm, language: string) {
  const { listing, certificate, googleMapsUrl } = form;
  return register(access, {
    path: "/api/doctor-profile/register/free",
    json: quickSignupRequest(form, language),
    practice: listing && { ...listing, google_maps_url: googleMapsUrl.trim() || listing.google_maps_url },
    uploads: certificate ? [cardUpload(certificate.file)] : [],
  });
}
