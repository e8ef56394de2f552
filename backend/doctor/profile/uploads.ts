import { isPaper } from "@/doctor/profile/fields/isPaper";
import { type Ask, formOf, refuse } from "../../api";

/** The one file of an upload. */
export async function uploadOf(c: Ask): Promise<File> {
  return (await formOf(c)).files("file")[0] ?? refuse(422, "Falta el archivo.");
}

/** Of the papers that a verifier opens. */
export async function credentialOf(c: Ask): Promise<File> {
  const file = await uploadOf(c);
  return isPaper(file) ? file : refuse(415, "Elige un PDF o una imagen.");
}

export async function pictureOf(c: Ask): Promise<File> {
  const file = await uploadOf(c);
  return /^image\/(jpeg|png|webp)$/.test(file.type) ? file : refuse(415, "Elige una imagen JPG, PNG o WEBP.");
}
