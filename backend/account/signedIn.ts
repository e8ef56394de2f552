import type { AuthResult } from "@/account/signIn/api";
import type { Ask, Wire } from "../api";
import type { Person } from "../people";

/** The answer that opens a session. */
export const signedIn = (c: Ask, account: Person) =>
  ({ access_token: c.var.people.tokenFor(account), role: account.role }) satisfies Wire<AuthResult>;
