import type { FamilyPhoto } from "@/family/photos/api";
import { type Api, type Ask, accountOf, formOf, refuse, type Wire } from "../api";
import { fileAnswer } from "../files";
import { kept } from "../kept";
import type { Person } from "../people";
import { caredFor, relativesOf } from "./care";

interface Photo {
  id: number;
  caption: string;
  sender: Person;
  file: File;
}

/** Newest first. */
const photosOf = kept((_services, _person: Person): Photo[] => []);

const told = (c: Ask, photos: Photo[]) =>
  photos.map(({ id, caption, sender }) => ({
    id,
    caption,
    from: sender.fullName,
    mine: sender === accountOf(c),
  })) satisfies Wire<FamilyPhoto[]>;

function find(c: Ask) {
  for (const { person } of relativesOf(c)) {
    const album = photosOf(c.var, person);
    const photo = album.find(({ id }) => String(id) === c.req.param("id"));
    if (photo) return { album, photo };
  }
  refuse(404, "Esta foto ya no existe.");
}

export function photoRoutes(api: Api) {
  api.get("/api/family/photos/:patient", (c) => c.json(told(c, photosOf(c.var, caredFor(c)))));
  api.post("/api/family/photos/:patient", async (c) => {
    const album = photosOf(c.var, caredFor(c));
    const form = await formOf(c);
    const caption = form.text("caption") ?? "";
    const pictures = form.files("files").filter(({ type }) => type.startsWith("image/"));
    if (pictures.length === 0) refuse(415, "Solo se pueden enviar fotos.");
    const sent = pictures.map((file) => ({ id: c.var.ids.next(), caption, sender: accountOf(c), file }));
    album.unshift(...sent);
    return c.json(told(c, sent), 201);
  });
  api.get("/api/family/photos/item/:id/file", (c) => fileAnswer(find(c).photo.file));
  api.delete("/api/family/photos/item/:id", (c) => {
    const { album, photo } = find(c);
    if (photo.sender !== accountOf(c)) refuse(403, "Solo puede borrarla quien la envió.");
    album.splice(album.indexOf(photo), 1);
    return c.json({ ok: true });
  });
}
