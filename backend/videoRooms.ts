/*
 * Hands out an address for each video call and serves the page behind it, which shows visitors
 * their own camera. `newVideoRoom` and the route share `ROOMS_PATH`, so the address it returns
 * leads back to this server under the name `rooms.localhost`.
 */
import type { Api } from "./api";
import { outsidePage } from "./outsidePage";
import type { Services } from "./services";

const ROOMS_PATH = "/api/stand-in/rooms";

/** The same server under another name: to a browser that is another origin, as the real video service is. */
export function roomsOrigin(address: string): string {
  const port = /:\d+$/.exec(address)?.[0] ?? "";
  return `http://rooms.localhost${port}`;
}

/** A room for one call. */
export function newVideoRoom({ ids, address }: Services) {
  const room_name = `telau-${ids.key()}`;
  return { room_name, room_url: `${roomsOrigin(address)}${ROOMS_PATH}/${room_name}` };
}

export function videoRoomRoutes(api: Api) {
  // Nothing here checks the name against rooms handed out before.
  api.get(`${ROOMS_PATH}/:name`, (c) =>
    outsidePage(c, {
      title: "Sala de vídeo simulada",
      replaces: "la sala de vídeo: solo ves tu propia cámara",
      style: `
        body { flex-direction: column-reverse; background: #060d18; color: #fff }
        main { position: relative; flex: 1; display: grid; place-items: center; min-height: 0 }
        video { position: absolute; width: 100%; height: 100%; transform: scaleX(-1) }
        h1 { padding: 1rem; font-size: 1rem; font-weight: 500; text-align: center }`,
      body: `<h1>Abriendo la cámara…</h1><video autoplay muted playsinline aria-label="Tu cámara"></video>`,
      script: `
        const words = document.querySelector("h1");
        navigator.mediaDevices.getUserMedia({ video: true }).then(
          (camera) => { document.querySelector("video").srcObject = camera; words.textContent = "Tu cámara"; },
          () => { words.textContent = "No hay acceso a la cámara."; },
        );`,
    }),
  );
}
