import type { SupportConversationSummary, SupportSession } from "@/backoffice/support/api";
import { type Api, refuse, type Wire } from "../api";
import { supportSessionsOf } from "../patient/home/support";
import { requireStaff } from "./staff";

export function supportInboxRoutes(api: Api) {
  api.get("/api/support/conversations", (c) => {
    requireStaff(c);
    const users = c.var.people.all.flatMap((person) => {
      const sessions = supportSessionsOf(c.var, person);
      const times = sessions.flatMap(({ messages }) => messages.map(({ created_at }) => created_at)).sort();
      if (times.length === 0) return [];
      const { id: user_id, fullName: name, email, role } = person;
      return {
        user_id,
        name,
        email,
        role,
        messages: times.length,
        conversations: sessions.length,
        last_at: times.at(-1)!,
      };
    });
    users.sort((one, other) => other.last_at.localeCompare(one.last_at));
    return c.json(users satisfies Wire<SupportConversationSummary[]>);
  });

  api.get("/api/support/conversations/:id", (c) => {
    requireStaff(c);
    const person = c.var.people.byId(c.req.param("id")) ?? refuse(404, "Esta cuenta ya no existe.");
    return c.json(supportSessionsOf(c.var, person).toReversed() satisfies Wire<SupportSession[]>);
  });
}
