/*
 * Issues and checks tokens in the JWT layout: header, claims and an HMAC-SHA256 signature, in
 * base64url and joined by dots. Nothing is stored, so a token holds until it expires or the key
 * changes.
 */
import { createHmac, timingSafeEqual } from "node:crypto";

const LIFETIME_S = 7 * 24 * 3600;

export interface Claims {
  sub: string;
  role: string;
  email: string;
  exp: number;
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString("base64url");
const sign = (text: string, key: string) => createHmac("sha256", key).update(text).digest("base64url");

export function issueToken(who: Omit<Claims, "exp">, key: string, now: Date, lifetime = LIFETIME_S): string {
  const exp = Math.floor(now.getTime() / 1000) + lifetime;
  const content = `${encode({ alg: "HS256", typ: "JWT" })}.${encode({ ...who, exp })}`;
  return `${content}.${sign(content, key)}`;
}

/** The claims of a token that this backend issued and that has not expired. */
export function readToken(token: string, key: string, now: Date): Claims | undefined {
  const end = token.lastIndexOf(".");
  const content = token.slice(0, end);
  const given = Buffer.from(token.slice(end + 1));
  const expected = Buffer.from(sign(content, key));
  // The lengths go first because `timingSafeEqual` throws when they differ. The claims are parsed
  // only once the signature matches.
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const claims: Claims = JSON.parse(Buffer.from(content.split(".")[1] ?? "", "base64url").toString());
  // `exp` counts seconds, the clock milliseconds; at the very second of `exp` the token is already
  // void.
  return claims.exp * 1000 > now.getTime() ? claims : undefined;
}
