import { randomUUID } from "node:crypto";
import { type Ask, refuse } from "../api";
import { kept } from "../kept";
import type { People, Person } from "../people";

/** What the links of sent e-mails stand for. */
const openLinks = kept((_people: People) => new Map<string, { purpose: string; person: Person }>());

const purposes = {
  "/verificar": "Confirma tu correo en TELAU",
  "/restablecer": "Elige una contraseña nueva en TELAU",
};

/** Mails a link to one of the application's pages; it works once, on that page only. */
export function mailLink(c: Ask, person: Person, page: keyof typeof purposes) {
  const token = randomUUID();
  openLinks(c.var.people).set(token, { purpose: page, person });
  const address = new URL(`${page}?token=${token}`, c.req.header("Origin") ?? c.req.url);
  c.var.sendMail({ to: person.email, subject: purposes[page], text: address.href });
}

export function takeLink(people: People, token: string, page: keyof typeof purposes): Person {
  const link = openLinks(people).get(token);
  if (link?.purpose !== page) refuse(400, "El enlace no es válido o ha caducado.");
  openLinks(people).delete(token);
  return link.person;
}
