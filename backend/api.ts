import type { Context, Hono } from "hono";
import { HTTPException } from "hono/http-exception";
import type { Person, Role } from "./people";
import type { Services } from "./services";
import { type Fields, Misshapen, type Shaped, shaped } from "./shapes";

export type Api = Hono<{ Variables: Services }>;
export type Ask = Context<{ Variables: Services }>;

/** A record type of the application as it travels: what may be absent there may be null here. */
export type Wire<T> = T extends readonly (infer Item)[]
  ? readonly Wire<Item>[]
  : T extends object
    ? { [Field in keyof T]: Wire<T[Field]> | (undefined extends T[Field] ? null : never) }
    : T;

type RefusalStatus = 400 | 401 | 402 | 403 | 404 | 409 | 410 | 413 | 415 | 422 | 423 | 429 | 503;

/** Ends the request with `{detail}`, as every refusal of this backend, and with what stands `beside` it. */
export function refuse(status: RefusalStatus, detail: unknown, beside: object = {}): never {
  throw new HTTPException(status, { res: Response.json({ detail, ...beside }, { status }) });
}

/** The person who signed in. With roles: only somebody who has one of them. */
export function accountOf(c: Ask, ...roles: Role[]): Person {
  const token = c.req.header("Authorization")?.replace(/^Bearer\s+/i, "") ?? "";
  const account = c.var.people.fromToken(token) ?? refuse(401, "Tu sesión ha terminado. Vuelve a entrar.");
  if (roles.length > 0 && !roles.includes(account.role)) {
    refuse(403, "No tienes permiso para acceder a esta información.");
  }
  return account;
}

/** The person whose record is asked for: a relative whom the account looks after, else the account itself. */
export function patientOf(c: Ask): Person {
  const account = accountOf(c);
  const target = c.req.header("X-Target-Patient-Id");
  if (!target || target === account.id) return account;
  const relative = account.relatives.some(({ id }) => id === target) && c.var.people.byId(target);
  return relative || refuse(403, "Esta persona ya no comparte su historial contigo.");
}

/** These fields of the request's JSON object: `bodyOf(c, { name: "string", ids: ["number"] })`. */
export async function bodyOf<const F extends Fields>(c: Ask, fields: F): Promise<Shaped<F>> {
  return shaped(await c.req.json().catch(() => undefined), fields);
}

/** The request's form, with files or without. */
export async function formOf(c: Ask) {
  const form = await c.req.formData().catch(() => {
    throw new Misshapen("");
  });
  return {
    text(field: string): string | undefined {
      const value = form.get(field);
      if (value instanceof File) throw new Misshapen(field);
      return value ?? undefined;
    },
    files: (field: string): File[] => form.getAll(field).filter((part) => part instanceof File),
  };
}

/** A count in the query, such as `?days=30`. It has a bound, since loops run by it. */
export function countOf(c: Ask, name: string, { usual, most }: { usual: number; most: number }): number {
  const given = c.req.query(name);
  if (!given) return usual;
  if (!/^\d+$/.test(given)) throw new Misshapen(name);
  return Math.min(Number(given), most);
}
