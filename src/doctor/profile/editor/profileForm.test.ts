import { expect, test } from "vitest";
import type { DoctorProfessionalProfile } from "../professionalProfile";
import { fillProfileForm, profileAvatarUrl, profileCompleteness, profileSaveBody } from "./profileForm";

test.each<[DoctorProfessionalProfile, object]>([
  [
    {
      date_of_birth: "1980-01-02",
      residence_country: "Perú",
      professional_description: "Hola",
      medical_license: " 28 ",
    },
    {
      birth_date: "1980-01-02",
      country: "Perú",
      bio: "Hola",
      colegiated_number: " 28 ",
      medical_license: "28",
    },
  ],
  [
    { latitude: 0, years_experience: 0, years_of_experience: 7 },
    { latitude: 0, longitude: null, years_of_experience: 7 },
  ],
  [{}, { languages: "Español", years_of_experience: null }],
  [{ languages: [] }, { languages: [] }],
])("%j is saved back as %j", (record, sent) => {
  expect(profileSaveBody(fillProfileForm(record))).toMatchObject(sent);
});

test.each(["PENDIENTE-12", "LIC-1767225600000"])("%s is not sent back as a licence", (medical_license) => {
  expect(profileSaveBody(fillProfileForm({ medical_license }))).not.toHaveProperty("medical_license");
});

const portraits = ["old.jpg", "/new.jpg"].map((file_url, id) => ({
  id,
  media_type: "profile_picture",
  file_url,
}));

test.each<[DoctorProfessionalProfile, string | undefined]>([
  [{ media: portraits, profile_picture_url: "https://x.test/a.jpg" }, "https://api.test/new.jpg"],
  [
    { media: portraits, profile_picture_url: "/api/public/avatars/1" },
    "https://api.test/api/public/avatars/1",
  ],
  [{ profile_picture_url: "https://x.test/a.jpg" }, "https://x.test/a.jpg"],
  [{}, undefined],
])("the avatar of %j", (record, address) => {
  expect(profileAvatarUrl(record, "https://api.test")).toBe(address);
});

test.each<[DoctorProfessionalProfile, number]>([
  [{}, 7],
  [{ languages: [], first_name: " " }, 0],
  [
    {
      city: "Lima",
      media: [{ id: 1, media_type: "identity_doc" }],
      professional_registration_certificate_url: "/c",
    },
    29,
  ],
])("%j is %i percent complete", (record, percent) => {
  expect(profileCompleteness(fillProfileForm(record), record)).toBe(percent);
});
