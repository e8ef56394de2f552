/*
 * Turns a raw WebSocket into a `Line` with a known account and hands it to the endpoint's `serve`.
 * The first message must sign in; the endpoint attaches its handlers only after that. Sign-in and
 * handlers run through `guarded`, so an error closes this socket: 1008 for a misshapen frame,
 * 1011, with a log entry, for anything else.
 */
import type { WebSocket } from "ws";
import type { Person } from "./people";
import type { Services } from "./services";
import { type Fields, Misshapen, type Shaped, shaped } from "./shapes";

/** A WebSocket of somebody who has signed in. A fault in one of its handlers ends this line and nothing else. */
export interface Line {
  account: Person;
  query: URLSearchParams;
  send(frame: object): void;
  close(): void;
  onFrame<const F extends Fields>(fields: F, handle: (frame: Shaped<F>) => unknown): void;
  onBytes(handle: (bytes: Buffer) => unknown): void;
  onClose(handle: () => unknown): void;
}

type Serve = (line: Line, services: Services) => unknown;

/** WebSocket endpoints by path. */
export type Sockets = Map<string, Serve>;

const REFUSED = 1008;
const FAULT = 1011;

/** Serves the socket once its first frame, `{action: "auth", token}`, has named an account. */
export function openLine(socket: WebSocket, query: URLSearchParams, services: Services, serve: Serve) {
  async function guarded(work: () => unknown) {
    try {
      await work();
    } catch (error) {
      if (!(error instanceof Misshapen)) console.error(error);
      socket.close(error instanceof Misshapen ? REFUSED : FAULT);
    }
  }
  const onMessage = (binary: boolean, handle: (data: Buffer) => unknown) =>
    socket.on("message", (data: Buffer, isBinary) => {
      // Text also arrives as a Buffer, so only the flag tells the two kinds apart. Handlers are
      // not awaited: a slow one may overlap with the next frame's.
      if (isBinary === binary && socket.readyState === socket.OPEN) void guarded(() => handle(data));
    });

  function signIn(first: Buffer) {
    const { action, token = "" } = shaped(jsonIn(first), { action: "string", token: "string" });
    const account = action === "auth" && services.people.fromToken(token);
    if (!account) return socket.close(REFUSED);
    const line: Line = {
      account,
      query,
      send: (frame) => socket.send(JSON.stringify(frame)),
      close: () => socket.close(),
      onFrame: (fields, handle) => onMessage(false, (data) => handle(shaped(jsonIn(data), fields))),
      onBytes: (handle) => onMessage(true, handle),
      onClose: (handle) => socket.on("close", () => void guarded(handle)),
    };
    // Runs in the same turn as the first message. An endpoint that awaits something before it
    // calls `onFrame` or `onBytes` loses the frames that arrive meanwhile.
    return serve(line, services);
  }
  socket.once("message", (first: Buffer) => void guarded(() => signIn(first)));
}

/**
 * Text that is not JSON becomes `undefined`, which `shaped` then refuses like any other wrong
 * shape.
 */
function jsonIn(data: Buffer): unknown {
  try {
    return JSON.parse(data.toString());
  } catch {
    return undefined;
  }
}
