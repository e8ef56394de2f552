import { DEMO_FAMILY_PREFIX, DEMO_PATIENT_ID } from "./settings";
import { ownerOf, readClaims } from "./token";

type Headers = Record<string, string>;

const TARGET_HEADER = "X-Target-Patient-Id";

function header(headers: Headers, name: string): string {
  return headers[name] ?? headers[name.toLowerCase()] ?? "";
}

/** The headers of a signed-in person, who may be acting for a relative. */
export function headersFor(token: string, targetPatientId?: string): Headers {
  const headers: Headers = { Authorization: `Bearer ${token}` };
  if (targetPatientId) headers[TARGET_HEADER] = targetPatientId;
  return headers;
}

export function tokenOf(headers: Headers): string {
  return header(headers, "Authorization").replace(/^Bearer\s*/i, "");
}

/** The relative acted for; "" for oneself. */
export function targetOf(headers: Headers): string {
  return header(headers, TARGET_HEADER);
}

/** For whom a request with these headers asks. A refreshed token asks for the same person. */
export function personOf(headers: Headers): string {
  return `${ownerOf(tokenOf(headers))} ${targetOf(headers)}`;
}

export function isDemoAccount(headers: Headers): boolean {
  const token = tokenOf(headers);
  if (!token) return isDemoId(targetOf(headers));
  const claims = readClaims(token);
  return claims !== undefined && (isDemoId(claims.sub ?? "") || isDemoId(targetOf(headers)));
}

const isDemoId = (id: string) => id === DEMO_PATIENT_ID || id.startsWith(DEMO_FAMILY_PREFIX);
