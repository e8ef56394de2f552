import { type Ask, accountOf, refuse } from "../api";
import type { Person } from "../people";

export const looksAfter = (caregiver: Person, id: string) =>
  caregiver.relatives.some((relative) => relative.id === id);

/** The people whom the account looks after. */
export const relativesOf = (c: Ask) =>
  accountOf(c).relatives.flatMap(({ id, relationship }) => {
    const person = c.var.people.byId(id);
    return person ? { person, relationship } : [];
  });

/** The person of a path with `:patient`, for those who look after them. */
export function caredFor(c: Ask, id = c.req.param("patient") ?? ""): Person {
  return (looksAfter(accountOf(c), id) && c.var.people.byId(id)) || refuse(403, "No cuidas a esta persona.");
}
