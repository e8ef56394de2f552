/*
 * Gathers the routes of the home area and manages the family profiles on an account. The account
 * holds only ids and relationships; the people themselves are looked up on each listing. Linking
 * and unlinking change that list and nothing in the other person's record.
 */
import type { ListedProfile } from "@/patient/home/profiles/api";
import { type Api, accountOf, bodyOf, refuse, type Wire } from "../../api";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { medicationsOf } from "../record/medications";
import { gameRoutes } from "./games";
import { supportRoutes } from "./support";
import { surveillanceRoutes } from "./surveillance";

export function homeRoutes(api: Api) {
  gameRoutes(api);
  supportRoutes(api);
  surveillanceRoutes(api);
  api.get("/api/auth/profiles", (c) => {
    const account = accountOf(c);
    // An id that no longer finds a person is skipped, so the listing still works.
    const relatives = account.relatives.flatMap(({ id, relationship }) => {
      const person = c.var.people.byId(id);
      return person ? [profile(c.var, person, relationship)] : [];
    });
    // The account's own profile comes first, and its `null` relationship is what marks it as self.
    return c.json({ profiles: [profile(c.var, account, null), ...relatives] });
  });
  api.post("/api/auth/profiles/link", async (c) => {
    const account = accountOf(c);
    const {
      username = "",
      password,
      relationship = "Familiar",
    } = await bodyOf(c, { username: "string", password: "string", relationship: "string" });
    const person = c.var.people.byEmail(username);
    // An unknown address, a person without a password and a wrong password all get the same
    // answer.
    if (!person?.password || person.password !== password) {
      refuse(401, "El correo o la contraseña no son correctos.");
    }
    // Keeps the list free of duplicates and of the account itself.
    if (person === account || account.relatives.some(({ id }) => id === person.id)) {
      refuse(409, "Este perfil ya está en tu cuenta.");
    }
    account.relatives.push({ id: person.id, relationship });
    return c.json({ ok: true }, 201);
  });
  api.delete("/api/auth/profiles/:id", (c) => {
    const account = accountOf(c);
    // An id that was not linked changes nothing and still answers `ok`.
    account.relatives = account.relatives.filter(({ id }) => id !== c.req.param("id"));
    return c.json({ ok: true });
  });
}

/**
 * Pending means doses not yet taken, added up over all medicines: two medicines with 2 and 1
 * doses, one of them taken, give 2.
 */
const profile = (services: Services, person: Person, relationship: string | null): Wire<ListedProfile> => ({
  user_id: person.id,
  full_name: person.fullName,
  relationship,
  photo_url: null,
  is_self: relationship === null,
  pending_medications: medicationsOf(services, person).reduce(
    (sum, { doses }) => sum + doses.filter((dose) => !dose.taken).length,
    0,
  ),
});
