import { randomBytes } from "node:crypto";
import type { AddressInfo } from "node:net";
import { createAdaptorServer, type HttpBindings } from "@hono/node-server";
import { Hono } from "hono";
import { cors } from "hono/cors";
import { HTTPException } from "hono/http-exception";
import { type WebSocket, WebSocketServer } from "ws";
import { accountRoutes } from "./account/routes";
import { type Api, refuse } from "./api";
import { backofficeRoutes } from "./backoffice/routes";
import { limitBody, MEGABYTE } from "./bodyLimit";
import { Clock } from "./clock";
import { conversationRoutes } from "./conversations/routes";
import { demoPeople } from "./demo/people";
import { clinicalRoutes } from "./doctor/clinical/routes";
import { practiceRoutes } from "./doctor/practice/routes";
import { doctorProfileRoutes } from "./doctor/profile/routes";
import { workspaceRoutes } from "./doctor/workspace/routes";
import { familyRoutes } from "./family/routes";
import { FILES_PATH, Files, fileAnswer } from "./files";
import { hostingHeaders, hostSite } from "./hosting";
import { languageRoutes } from "./i18n/routes";
import { Ids } from "./ids";
import { assistantRoutes } from "./patient/assistant/routes";
import { homeRoutes } from "./patient/home/routes";
import { recordRoutes } from "./patient/record/routes";
import { People } from "./people";
import { searchRoutes } from "./search/routes";
import type { Services } from "./services";
import { Misshapen } from "./shapes";
import { openLine, type Sockets } from "./sockets";
import { videoRoomRoutes } from "./videoRooms";

/** Each room adds its own endpoints, with their full paths. */
const rooms: ((api: Api, sockets: Sockets) => void)[] = [
  accountRoutes,
  languageRoutes,
  homeRoutes,
  assistantRoutes,
  recordRoutes,
  searchRoutes,
  workspaceRoutes,
  clinicalRoutes,
  practiceRoutes,
  doctorProfileRoutes,
  conversationRoutes,
  familyRoutes,
  backofficeRoutes,
  videoRoomRoutes,
];

export interface BackendOptions {
  /** Directory of the built application; without it only `/api/` answers. */
  site?: string;
  /** Where people open the application; without it, this backend's own port under "telau.localhost". */
  address?: string;
  /** Signs the session tokens. With the same key they survive a restart. */
  tokenKey?: string;
  /** Without it, the machine's. */
  timeZone?: string;
  pace?: number;
  sendMail?: Services["sendMail"];
  googleClientId?: string;
  /** Sees every request to `/api/` first: may answer itself, or take what `proceed` answers, and `hangUp` midway. */
  intercept?: (request: Request, proceed: () => Promise<Response>, hangUp: () => void) => Promise<Response>;
  /** Takes a WebSocket over instead of the room that serves its path. */
  interceptSocket?: (path: string) => ((socket: WebSocket) => void) | undefined;
}

/** A stand-in backend with its own data, which ends with it. */
export function createBackend(options: BackendOptions = {}) {
  const clock = new Clock(options.timeZone);
  const ids = new Ids();
  const services: Services = {
    people: new People(demoPeople(), options.tokenKey ?? randomBytes(32).toString("hex"), clock, ids),
    clock,
    ids,
    files: new Files(ids, () => services.address),
    address: options.address ?? "",
    sendMail: options.sendMail ?? (() => {}),
    googleClientId: options.googleClientId ?? "",
    pace: options.pace ?? 0,
  };
  const api: Api = new Hono();
  const sockets: Sockets = new Map();

  api.use(hostingHeaders(() => services.address));
  api.use("/api/*", allowLocalPages, limitBody);
  api.use("/api/*", async (c, next) => {
    for (const [name, service] of Object.entries(services)) c.set(name as keyof Services, service);
    if (!options.intercept) return next();
    const proceed = () => next().then(() => c.res);
    const answer = await options.intercept(c.req.raw, proceed, () =>
      (c.env as HttpBindings).outgoing.destroy(),
    );
    if (answer === c.res) return answer;
    // Hono keeps the first answer it was given, and lays its headers over a later one.
    c.res = undefined;
    c.res = answer;
  });
  api.get(`${FILES_PATH}/:key`, (c) =>
    fileAnswer(services.files.find(c.req.param("key")) ?? refuse(404, "Este archivo ya no existe.")),
  );
  for (const addRoutes of rooms) addRoutes(api, sockets);
  api.all("/api/*", (c) => c.json({ detail: "Not Found" }, 404));
  if (options.site) hostSite(api, options.site);
  api.onError((error, c) => {
    if (error instanceof HTTPException) return error.getResponse();
    if (error instanceof Misshapen) return c.json({ detail: error.message }, 422);
    console.error(error);
    return c.json({ detail: "Internal Server Error" }, 500);
  });

  const server = createAdaptorServer({ fetch: api.fetch, overrideGlobalObjects: false });
  const upgrades = new WebSocketServer({ noServer: true, maxPayload: MEGABYTE });
  server.on("upgrade", (request, connection, head) => {
    // An error that nobody listens for ends the process; the connection closes by itself.
    connection.on("error", () => {});
    const [path = "", query] = (request.url ?? "").split("?");
    const takeOver = options.interceptSocket?.(path);
    const serve = sockets.get(path);
    if (!takeOver && !serve)
      return connection.end("HTTP/1.1 404 Not Found\r\n\r\n", () => connection.destroy());
    upgrades.handleUpgrade(request, connection, head, (socket) => {
      socket.on("error", () => {});
      if (takeOver) takeOver(socket);
      else if (serve) openLine(socket, new URLSearchParams(query), services, serve);
    });
  });

  return {
    services,
    people: services.people,
    api,
    sockets,
    /** Port 0 takes any free one; the port taken is answered. The passwords are published, so it stays local. */
    listen: (port: number, host = "127.0.0.1") =>
      new Promise<number>((resolve, reject) => {
        server.once("error", reject);
        server.listen(port, host, () => {
          const taken = (server.address() as AddressInfo).port;
          services.address ||= `http://telau.localhost:${taken}`;
          resolve(taken);
        });
      }),
    close: () =>
      new Promise<void>((resolve) => {
        for (const socket of upgrades.clients) socket.terminate();
        server.close(() => resolve());
        if ("closeAllConnections" in server) server.closeAllConnections();
      }),
  };
}

/** A page that another local server serves (`npm run dev`, a preview) may ask this backend. */
const allowLocalPages = cors({
  origin: (origin) => (/^http:\/\/([\w-]+\.)?(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin) ? origin : null),
  allowHeaders: ["Authorization", "Content-Type", "X-Target-Patient-Id", "X-History-Pin"],
  exposeHeaders: ["X-Session-ID", "Retry-After"],
});
