import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { WebSocket } from "ws";
import type { BackendOptions } from "../backend/server";
import type { Mail } from "../backend/services";
import { backend as bundle } from "../scripts/build.mjs";

const methods = ["GET", "POST", "PUT", "PATCH", "DELETE"] as const;
type Method = (typeof methods)[number];
/** Such as "GET /api/medications" or "DELETE /api/sessions/:id"; the query is left out. */
export type Route = `${Method} /api/${string}`;

export interface Asked {
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** The JSON of the request, else its text. */
  body: unknown;
  form: () => Promise<FormData>;
}

type Answer = (
  request: Asked,
  proceed: () => Promise<Response>,
  hangUp: () => void,
) => Response | Promise<Response>;

/** A stand-in backend of the test's own. Single answers can be replaced, held back or cut. */
export class TestBackend {
  /** Where the browser finds the application and this backend. */
  address = "";
  /** The same for Node.js, which does not know the names under "localhost". */
  addressForNode = "";
  /** What this backend would have mailed, oldest first. */
  readonly mails: Mail[] = [];
  private readonly answers: { matches: (route: string) => boolean; answer: Answer }[] = [];
  private readonly requests: { route: string; asked: Asked }[] = [];
  private readonly watchers = new Set<() => void>();
  private readonly lines = new Map<string, SocketLine>();

  private constructor(
    private readonly server: ReturnType<typeof import("../backend/server").createBackend>,
  ) {}

  static async start(options: BackendOptions = {}): Promise<TestBackend> {
    const { createBackend } = (await import(
      pathToFileURL(join(bundle, "server.js")).href
    )) as typeof import("../backend/server");
    const backend: TestBackend = new TestBackend(
      createBackend({
        // The browser's, wherever the tests are run.
        timeZone: "Europe/Madrid",
        sendMail: (mail) => backend.mails.push(mail),
        intercept: (request, proceed, hangUp) => backend.take(request, proceed, hangUp),
        interceptSocket: (path) => {
          const line = backend.lines.get(path);
          return line && ((socket) => line.connect(socket));
        },
        ...options,
      }),
    );
    const port = await backend.server.listen(0);
    backend.address = backend.server.services.address;
    backend.addressForNode = `http://127.0.0.1:${port}`;
    return backend;
  }

  close() {
    return this.server.close();
  }

  get people() {
    return this.server.people;
  }

  /** The clock runs on from here. Set it before signing in: tokens and demonstration data go by it. */
  setClock(moment: Date | string) {
    this.server.services.clock.set(moment);
  }

  tokenFor(email: string, lifetime?: number): string {
    const person = this.people.byEmail(email);
    if (!person) throw new Error(`No account ${email}`);
    return this.people.tokenFor(person, lifetime);
  }

  /** Answers a route with this JSON value or in this way from now on. */
  answer(route: Route, answer: Answer | object | null) {
    const give: Answer = typeof answer === "function" ? (answer as Answer) : () => Response.json(answer);
    this.answers.unshift({ matches: matcher(route), answer: give });
  }

  refuse(route: Route, status: number, detail?: unknown, headers?: Record<string, string>) {
    this.answer(route, () => Response.json({ detail }, { status, headers }));
  }

  /** What is asked from now on is done, but the answer never arrives. */
  loseAnswer(route: Route) {
    this.answer(route, async (_request, proceed) => {
      await proceed();
      return new Response("Gateway Timeout", { status: 504 });
    });
  }

  /** Lets a route that was refused, replaced or held answer as usual again. */
  restore(route: Route) {
    this.answer(route, (_request, proceed) => proceed());
  }

  /** Holds the answers of a route back until `release` is called. */
  hold(route: Route): { release: () => void } {
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.answer(route, async (_request, proceed) => {
      await released;
      return proceed();
    });
    return { release };
  }

  /** Answers the next request to a route bit by bit, as the test says. */
  stream(route: Route, headers: Record<string, string> = {}): AnswerStream {
    const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
    const connection = new Promise<() => void>((connected) =>
      this.answer(route, (_request, _proceed, hangUp) => {
        connected(hangUp);
        return streamed(readable, headers);
      }),
    );
    return new AnswerStream(writable, connection);
  }

  /** Every request made to a route so far, oldest first. */
  asked(route: Route): Asked[] {
    const matches = matcher(route);
    return this.requests.filter((request) => matches(request.route)).map(({ asked }) => asked);
  }

  /** What was sent with each of them. */
  bodies(route: Route): unknown[] {
    return this.asked(route).map(({ body }) => body);
  }

  /** Asks as somebody who has no browser in this test: a demonstration account, or an e-mail address. */
  async askAs(account: string, route: Route, json?: object) {
    const [method, path] = route.split(" ");
    const email = account.includes("@") ? account : `${account}@demo.test`;
    const answer = await fetch(this.addressForNode + path, {
      method,
      headers: { Authorization: `Bearer ${this.tokenFor(email)}` },
      body: json && JSON.stringify(json),
    });
    return answer.json();
  }

  /** The next request to a route that was not there when this was called. */
  nextAsked(route: Route): Promise<Asked> {
    const before = this.asked(route).length;
    return new Promise((resolve) => {
      const look = () => {
        const request = this.asked(route)[before];
        if (!request) return;
        this.watchers.delete(look);
        resolve(request);
      };
      this.watchers.add(look);
    });
  }

  /** Takes over a WebSocket address: the test speaks for the backend. */
  socket(path: string): SocketLine {
    const line = new SocketLine();
    this.lines.set(path, line);
    return line;
  }

  /** Whether an answer at this address, by any method, was replaced. */
  isScripted(address: string): boolean {
    const path = new URL(address).pathname;
    return methods.some((method) => this.answers.some(({ matches }) => matches(`${method} ${path}`)));
  }

  private async take(
    request: Request,
    proceed: () => Promise<Response>,
    hangUp: () => void,
  ): Promise<Response> {
    const { pathname, searchParams } = new URL(request.url);
    const route = `${request.method} ${pathname}`;
    const copy = request.clone();
    const text = await request.clone().text();
    const asked: Asked = {
      path: pathname,
      query: Object.fromEntries(searchParams),
      headers: Object.fromEntries(request.headers),
      body: parsed(text),
      form: () => copy.formData(),
    };
    this.requests.push({ route, asked });
    for (const look of this.watchers) look();
    const scripted = this.answers.find(({ matches }) => matches(route));
    return scripted ? scripted.answer(asked, proceed, hangUp) : proceed();
  }
}

/** The backend's end of a WebSocket, in the hands of a test. */
class SocketLine {
  readonly received: unknown[] = [];
  connections = 0;
  private socket?: WebSocket;

  connect(socket: WebSocket) {
    this.socket = socket;
    this.connections++;
    socket.on("message", (data, isBinary) => this.received.push(isBinary ? data : parsed(String(data))));
  }

  send(frame: object) {
    this.socket?.send(JSON.stringify(frame));
  }

  close() {
    this.socket?.close();
  }

  /** The connection goes without a goodbye, as when the network does. */
  drop() {
    this.socket?.terminate();
  }
}

/** A streamed answer out of exactly these pieces. `cutText` cuts a text anywhere. */
export function pieces(parts: (string | Uint8Array)[], headers: Record<string, string> = {}): Response {
  const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
  const answer = new AnswerStream(writable);
  // A turn of the event loop between them lets each piece leave by itself.
  const sendNext = (place: number) => {
    const part = parts[place];
    if (part === undefined) return answer.end();
    answer.send(part);
    setTimeout(sendNext, 5, place + 1);
  };
  sendNext(0);
  return streamed(readable, headers);
}

/** A streamed answer in the hands of a test. */
class AnswerStream {
  private readonly writer: WritableStreamDefaultWriter<Uint8Array>;

  constructor(
    writable: WritableStream<Uint8Array>,
    private readonly connection?: Promise<() => void>,
  ) {
    this.writer = writable.getWriter();
  }

  // Whoever asked may have gone: then nobody misses the rest of the answer.
  send(part: string | Uint8Array) {
    const bytes = typeof part === "string" ? new TextEncoder().encode(part) : part;
    this.writer.write(bytes).catch(() => {});
  }

  end() {
    this.writer.close().catch(() => {});
  }

  /** Breaks the connection. What the page has not read by now may be lost to it. */
  cut() {
    // Not before the answer has begun: a browser would ask again.
    void this.connection?.then((hangUp) => setTimeout(hangUp, 5));
  }
}

function streamed(body: ReadableStream<Uint8Array>, headers: Record<string, string>) {
  // Without "chunked" the server would wait for the first pieces and send them as one.
  const always = { "Content-Type": "text/plain; charset=utf-8", "Transfer-Encoding": "chunked" };
  return new Response(body, { headers: { ...always, ...headers } });
}

/** Cuts a text after its first byte of `character`, in the middle of that character. */
export function cutText(text: string, character: string): [Uint8Array, Uint8Array] {
  const bytes = new TextEncoder().encode(text);
  const at = new TextEncoder().encode(text.slice(0, text.indexOf(character))).length + 1;
  return [bytes.slice(0, at), bytes.slice(at)];
}

function matcher(route: string): (asked: string) => boolean {
  const pattern = route.replace(/[.*+?^${}()|[\]\\]/g, "\\$&").replace(/:\w+/g, "[^/]+");
  const expression = new RegExp(`^${pattern}$`);
  return (asked) => expression.test(asked);
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
