import arabic from "../../src/i18n/catalogs/ar.json";
import french from "../../src/i18n/catalogs/fr.json";
import { type Api, accountOf, bodyOf } from "../api";

const catalogs: Record<string, Record<string, string>> = { ar: arabic, fr: french };

export function languageRoutes(api: Api) {
  // This backend translates nothing itself: a language without a catalog stays in Spanish.
  api.get("/api/i18n/:lang", (c) =>
    c.json({ strings: catalogs[c.req.param("lang")] ?? {}, complete: true, pending: false }),
  );
  api.post("/api/i18n/translate", async (c) => {
    accountOf(c);
    const { texts = [] } = await bodyOf<{ texts: string[] }>(c);
    return c.json({ translations: Object.fromEntries(texts.map((text) => [text, text])) });
  });
}
