import { API_BASE } from "./backend";

/** What a screen needs to ask the backend: the address and the headers of whoever asks. */
export interface BackendAccess {
  apiUrl: string;
  authHeaders: Record<string, string>;
}

/** Access without a session: the sign-in screen and the public pages. */
export const PUBLIC_ACCESS: BackendAccess = { apiUrl: API_BASE, authHeaders: {} };

export interface RequestOptions {
  method?: "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
  /** Sent as JSON. */
  json?: unknown;
  /** Sent as it is; the platform writes the content type of a form. */
  body?: FormData | URLSearchParams;
  signal?: AbortSignal;
  /** The request is completed even when the page closes. */
  keepalive?: boolean;
  cache?: RequestCache;
}

/** A refusal of the backend (`status` above 0) or a backend that could not be reached (`status` 0). */
export class RequestError extends Error {
  override name = "RequestError";

  constructor(
    readonly status: number,
    /** The answer's JSON body, when it had one. */
    readonly body?: unknown,
    /** Seconds to wait, from the answer's `Retry-After`. */
    readonly retryAfter?: number,
    options?: ErrorOptions,
  ) {
    super(status ? `The backend answered ${status}` : "The backend could not be reached", options);
  }

  /** The answer's `detail` when it is a text with something in it. */
  get detail(): string | undefined {
    const detail = (this.body as { detail?: unknown } | undefined)?.detail;
    return typeof detail === "string" && detail.trim() ? detail : undefined;
  }

  /** Like `detail`, and a list of {`msg`} is joined into one text. */
  get joinedDetail(): string | undefined {
    const detail = (this.body as { detail?: unknown } | undefined)?.detail;
    if (!Array.isArray(detail)) return this.detail;
    const messages = detail.map((item) => item?.msg).filter((text) => typeof text === "string" && text);
    return messages.join(". ") || undefined;
  }
}

/** True for a request that was called off because nobody wants its answer any more. */
export function isAborted(error: unknown): boolean {
  return error instanceof DOMException && error.name === "AbortError";
}

function retryAfterSeconds(response: Response): number | undefined {
  const header = response.headers.get("Retry-After");
  if (!header) return undefined;
  const seconds = Number(header);
  if (Number.isFinite(seconds)) return Math.max(0, seconds);
  const date = Date.parse(header);
  return Number.isNaN(date) ? undefined : Math.max(0, Math.ceil((date - Date.now()) / 1000));
}

/** Asks the backend. Answers only for a success; everything else is a `RequestError`, or an abort. */
export async function request(
  access: BackendAccess,
  path: string,
  { method = "GET", json, body, signal, keepalive, cache }: RequestOptions = {},
): Promise<Response> {
  const headers = new Headers(access.authHeaders);
  if (json !== undefined) headers.set("Content-Type", "application/json");
  let response: Response;
  try {
    response = await fetch(access.apiUrl + path, {
      method,
      headers,
      body: json !== undefined ? JSON.stringify(json) : body,
      signal,
      keepalive,
      cache,
    });
  } catch (error) {
    if (signal?.aborted || isAborted(error)) throw new DOMException("No longer wanted", "AbortError");
    throw new RequestError(0, undefined, undefined, { cause: error });
  }
  if (response.ok) return response;
  const refusal: unknown = await response.json().catch(() => undefined);
  signal?.throwIfAborted();
  throw new RequestError(response.status, refusal, retryAfterSeconds(response));
}

/** Asks for a JSON answer; an empty one (204) is `undefined`. */
export async function requestJson<T>(
  access: BackendAccess,
  path: string,
  options?: RequestOptions,
): Promise<T> {
  const response = await request(access, path, options);
  const text = await response.text().catch((error) => {
    options?.signal?.throwIfAborted();
    throw new RequestError(0, undefined, undefined, { cause: error });
  });
  options?.signal?.throwIfAborted();
  if (!text) return undefined as T;
  try {
    return JSON.parse(text) as T;
  } catch (error) {
    throw new RequestError(response.status, undefined, undefined, { cause: error });
  }
}

/** An answer whose empty fields came as null: from here on they are absent, like those never sent. */
export function withoutNulls<T>(answer: T): T {
  return answer && JSON.parse(JSON.stringify(answer), (_field, value) => value ?? undefined);
}
