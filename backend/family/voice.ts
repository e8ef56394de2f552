import type { Transcription } from "@/family/senior/api";
import { type Api, accountOf, formOf, refuse, type Wire } from "../api";

/** This backend has neither ears nor a voice: it always hears the same question, and the browser speaks for it. */
export function voiceRoutes(api: Api) {
  api.post("/api/transcribe", async (c) => {
    accountOf(c);
    const [recording] = (await formOf(c)).files("audio");
    if (!recording?.size) refuse(422, "No se ha recibido el audio.");
    return c.json({ transcript: "Hoy tengo la tensión en 150/90, ¿es mucho?" } satisfies Wire<Transcription>);
  });
  api.post("/api/tts", (c) => {
    accountOf(c);
    return c.body(null, 204);
  });
}
