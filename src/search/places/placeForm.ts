export const COUNTRY = "España";

export interface PlaceForm {
  province: string;
  locality: string;
  postalCode: string;
}

export const NO_PLACE: PlaceForm = { province: "", locality: "", postalCode: "" };

/** Where to search, in the backend's words. Exactly one field is set. */
export interface NamedPlace {
  postal_code?: string;
  city?: string;
  province?: string;
}

/** The postal code, else the locality, else the province. */
export function placeOf(form: PlaceForm): NamedPlace | undefined {
  const { province } = form;
  const [postalCode, locality] = [form.postalCode.trim(), form.locality.trim()];
  if (postalCode) return { postal_code: postalCode };
  if (locality) return { city: province ? `${locality}, ${province}` : locality };
  return province ? { province } : undefined;
}

// Each field empties those that would contradict it.

export const withProvince = (form: PlaceForm, province: string): PlaceForm => ({
  province,
  locality: "",
  postalCode: province ? "" : form.postalCode,
});

export const withLocality = (form: PlaceForm, locality: string): PlaceForm => ({
  ...form,
  locality,
  postalCode: locality ? "" : form.postalCode,
});

export function withPostalCode(form: PlaceForm, typed: string): PlaceForm {
  const postalCode = typed.replace(/[^0-9A-Za-z -]/g, "");
  return { ...form, postalCode, locality: postalCode ? "" : form.locality };
}
