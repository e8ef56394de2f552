import { type Api, accountOf, bodyOf } from "../api";
import arabic from "./ar.json";
import french from "./fr.json";
import { relationships } from "./relationships";

/** What patients, families and the doctor's patient list show and the application's own catalogs lack. */
const translated: Record<string, Record<string, string>> = { ar: arabic, fr: french };

export function languageRoutes(api: Api) {
  // This backend translates nothing itself: a language that it has no texts for stays in English.
  api.get("/api/i18n/:lang", (c) =>
    c.json({ strings: translated[c.req.param("lang")] ?? {}, complete: true, pending: false }),
  );
  api.post("/api/i18n/translate", async (c) => {
    accountOf(c);
    const { lang = "", texts = [] } = await bodyOf(c, { lang: "string", texts: ["string"] });
    const translate = (text: string) => relationships[text]?.[lang] ?? text;
    return c.json({ translations: Object.fromEntries(texts.map((text) => [text, translate(text)])) });
  });
}
