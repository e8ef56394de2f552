import type { Context, Hono } from "hono";
import { HTTPException } from "hono/http-exception";
import type { WebSocket } from "ws";
import type { People, Person, Role } from "./people";

export interface Mail {
  to: string;
  subject: string;
  text: string;
}

/** What every endpoint finds in its context: `c.var.people`, `c.var.sendMail(…)`. */
export interface Services {
  people: People;
  sendMail: (mail: Mail) => void;
  /** Switches signing in with Google on; empty without. */
  googleClientId: string;
  /** Milliseconds between two pieces of a streamed answer. */
  pace: number;
}

export type Api = Hono<{ Variables: Services }>;
export type Ask = Context<{ Variables: Services }>;

/** WebSocket endpoints by path. The first frame of a client is `{action: "auth", token}`. */
export type Sockets = Map<string, (socket: WebSocket, services: Services) => void>;

/** Ends the request with `{detail}`, as every refusal of this backend. */
export function refuse(status: 400 | 401 | 403 | 404 | 409 | 413 | 422 | 429, detail: unknown): never {
  throw new HTTPException(status, { res: Response.json({ detail }, { status }) });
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

/** The JSON object of the request; anything else is refused. */
export async function bodyOf<Body extends object>(c: Ask): Promise<Partial<Body>> {
  const body = await c.req.json().catch(() => undefined);
  return typeof body === "object" && body !== null ? body : refuse(422, "El contenido no es válido.");
}

/** The uploaded files of a multipart field, one or several. */
export async function filesOf(c: Ask, field: string): Promise<File[]> {
  const form = await c.req.parseBody({ all: true });
  return [form[field] ?? []].flat().filter((part) => part instanceof File);
}
