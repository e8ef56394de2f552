import { mailLink } from "../../account/mailedLinks";
import { newsletterOf } from "../../account/newsletter";
import { signedIn } from "../../account/signedIn";
import { type Api, type Ask, accountOf, bodyOf, formOf, refuse } from "../../api";
import { oneOf, shaped } from "../../shapes";
import { carryToListing, fileOf, mediaOf, profileOf, setAvatar } from "./profiles";
import { credentialOf, pictureOf, uploadOf } from "./uploads";

/** What the registration and the editor call by the same name. */
const DETAILS = {
  first_name: "string",
  last_name: "string",
  phone: "string",
  country: "string",
  address: "string",
  city: "string",
  postal_code: "string",
  latitude: "number",
  longitude: "number",
  website: "string",
  specialty: "string",
  subspecialties: "string",
  medical_license: "string",
  years_of_experience: "number",
  insurance_company: "string",
  google_maps_url: "string",
  languages: "any",
} as const;

const languagesIn = (value: unknown) =>
  typeof value === "string" ? value : shaped(value ?? ["Español"], ["string"]);

async function register(c: Ask) {
  const {
    email = "",
    password = "",
    accept_marketing = false,
    residence_country,
    languages,
    ...details
  } = await bodyOf(c, {
    ...DETAILS,
    email: "string",
    password: "string",
    accept_marketing: "boolean",
    residence_country: "string",
    date_of_birth: "date",
    consultation_phone: "string",
    college_country: "string",
    professional_description: "string",
  });
  const spoken = languagesIn(languages);
  if (!details.first_name || !details.last_name) refuse(422, "Escribe tu nombre y tus apellidos.");
  if (!/^\S{1,64}@\S{1,190}\.\S{1,63}$/.test(email)) refuse(422, "Escribe un correo electrónico válido.");
  if (password.length < 8) refuse(422, "La contraseña debe tener al menos 8 caracteres.");
  if (c.var.people.byEmail(email)) refuse(409, "Ya existe una cuenta con este correo.");

  const fullName = `${details.first_name} ${details.last_name}`;
  const doctor = c.var.people.add({ email, fullName, role: "doctor", password, phone: details.phone });
  const file = fileOf(c.var, doctor);
  file.details = {
    medical_license: `PENDIENTE-${file.id}`,
    ...details,
    country: residence_country,
    languages: spoken,
  };
  newsletterOf(c.var, doctor).subscribed = accept_marketing;
  mailLink(c, doctor, "/verificar");
  return c.json({ ...signedIn(c, doctor), user_id: doctor.id }, 201);
}

export function professionalProfileRoutes(api: Api) {
  api.post("/api/doctor-profile/register", register);
  api.post("/api/doctor-profile/register/free", register);

  api.get("/api/doctor-profile", (c) => c.json(profileOf(c.var, accountOf(c, "doctor"))));
  api.put("/api/doctor-profile", async (c) => {
    const doctor = accountOf(c, "doctor");
    const { birth_date, bio, languages, ...changes } = await bodyOf(c, {
      ...DETAILS,
      birth_date: "date",
      bio: "string",
      professional_college: "string",
      presentation_video_url: "string",
      clinic_video_url: "string",
    });
    if (!changes.first_name?.trim()) refuse(422, "Escribe tu nombre.");
    const { details } = fileOf(c.var, doctor);
    Object.assign(details, changes, {
      date_of_birth: birth_date,
      professional_description: bio,
      languages: languagesIn(languages),
    });
    doctor.fullName = `${details.first_name} ${details.last_name ?? ""}`.trim();
    carryToListing(c.var, doctor);
    return c.json(profileOf(c.var, doctor));
  });

  api.post("/api/doctors/me/avatar", async (c) => {
    const doctor = accountOf(c, "doctor");
    setAvatar(c.var, doctor, await pictureOf(c));
    return c.json({ avatar_url: profileOf(c.var, doctor).profile_picture_url });
  });

  api.post("/api/doctor-profile/media", async (c) => {
    const doctor = accountOf(c, "doctor");
    if ((c.req.query("user_id") ?? doctor.id) !== doctor.id) refuse(403, "Este perfil no es el tuyo.");
    const type = shaped(
      (await formOf(c)).text("media_type"),
      oneOf("profile_picture", "identity_document", "certificate", "gallery", "video"),
    );
    const file = fileOf(c.var, doctor);
    const isCredential = type === "identity_document" || type === "certificate";
    if (type === "profile_picture") setAvatar(c.var, doctor, await pictureOf(c));
    else file.media.push(mediaOf(c.var, type, await (isCredential ? credentialOf(c) : uploadOf(c))));
    return c.json(file.media.at(-1)!, 201);
  });
  api.delete("/api/doctor-profile/media/:id", (c) => {
    const file = fileOf(c.var, accountOf(c, "doctor"));
    const gone =
      file.media.find(({ id }) => String(id) === c.req.param("id")) ?? refuse(404, "Archivo no encontrado.");
    if (!["gallery", "video"].includes(gone.media_type)) refuse(409, "Este archivo no se puede eliminar.");
    file.media = file.media.filter((other) => other !== gone);
    c.var.files.drop(gone.file_url);
    return c.body(null, 204);
  });

  api.post("/api/doctor-profile/education", async (c) => {
    const { educations } = fileOf(c.var, accountOf(c, "doctor"));
    const study = await bodyOf(c, {
      institution: "string",
      degree: "string",
      field_of_study: "string",
      start_year: "number",
      end_year: "number",
    });
    if (!study.institution || !study.degree) refuse(422, "Faltan la institución o el título.");
    educations.push({ id: c.var.ids.next(), ...study });
    return c.json(educations.at(-1)!, 201);
  });
  api.delete("/api/doctor-profile/education/:id", (c) => {
    const { educations } = fileOf(c.var, accountOf(c, "doctor"));
    const place = educations.findIndex(({ id }) => String(id) === c.req.param("id"));
    if (place < 0) refuse(404, "Estudio no encontrado.");
    educations.splice(place, 1);
    return c.body(null, 204);
  });
}
