import { type Ask, refuse } from "../api";
import { kept } from "../kept";
import type { Person } from "../people";

/** What the links of sent e-mails stand for. */
const openLinks = kept(() => new Map<string, { purpose: string; person: Person }>());

const purposes = {
  "/verificar": "Confirma tu correo en TELAU",
  "/restablecer": "Elige una contraseña nueva en TELAU",
};

/** Mails a link to one of the application's pages; it works once, on that page only. */
export function mailLink(c: Ask, person: Person, page: keyof typeof purposes) {
  const token = c.var.ids.key();
  openLinks(c.var).set(token, { purpose: page, person });
  c.var.sendMail({
    to: person.email,
    subject: purposes[page],
    text: `${c.var.address}${page}?token=${token}`,
  });
}

export function takeLink(c: Ask, token: string, page: keyof typeof purposes): Person {
  const link = openLinks(c.var).get(token);
  if (link?.purpose !== page) refuse(400, "El enlace no es válido o ha caducado.");
  openLinks(c.var).delete(token);
  return link.person;
}
