import type { Clock } from "./clock";
import type { Ids } from "./ids";
import { issueToken, readToken } from "./tokens";

export type Role = "patient" | "doctor" | "verifier" | "admin";

export interface Person {
  id: string;
  email: string;
  fullName: string;
  role: Role;
  /** Nobody signs in to a person without one; only relatives look after their record. */
  password?: string;
  phone?: string;
  emailVerified: boolean;
  /** False until the current terms were accepted. */
  termsAccepted: boolean;
  /** Whose records this account may open with `X-Target-Patient-Id`. */
  relatives: { id: string; relationship: string }[];
  /** The doctors who treat this patient and read the record. */
  doctors?: string[];
  /** Of a doctor: the papers were checked. Until then no patients are shown. */
  verified?: boolean;
}

/** Everybody this backend knows. It also issues and reads their session tokens. */
export class People {
  constructor(
    readonly all: Person[],
    private readonly tokenKey: string,
    private readonly clock: Clock,
    private readonly ids: Ids,
  ) {}

  byId(id: string): Person | undefined {
    return this.all.find((person) => person.id === id);
  }

  byEmail(email: string): Person | undefined {
    const wanted = email.trim().toLowerCase();
    return this.all.find((person) => person.email === wanted);
  }

  add(details: Pick<Person, "email" | "fullName" | "role"> & Partial<Person>): Person {
    const person: Person = {
      id: this.ids.key(),
      emailVerified: false,
      termsAccepted: true,
      relatives: [],
      ...details,
      email: details.email.trim().toLowerCase(),
    };
    this.all.push(person);
    return person;
  }

  remove(person: Person): void {
    this.all.splice(this.all.indexOf(person), 1);
    for (const other of this.all) {
      other.relatives = other.relatives.filter((relative) => relative.id !== person.id);
    }
  }

  /** `lifetime` in seconds; seven days unless a test wants to see a token end. */
  tokenFor(person: Person, lifetime?: number): string {
    const who = { sub: person.id, role: person.role, email: person.email };
    return issueToken(who, this.tokenKey, this.clock.now(), lifetime);
  }

  fromToken(token: string): Person | undefined {
    const claims = readToken(token, this.tokenKey, this.clock.now());
    return claims && this.byId(claims.sub);
  }
}
