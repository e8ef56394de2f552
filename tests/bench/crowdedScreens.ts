import type { Locator, Page } from "@playwright/test";
import type { TestBackend } from "../backend";
import { ANTONIO, LUCIA, pressOnCard, twoConversations } from "../conversations/steps";
import type { Account } from "../fixture";
import { addPatients } from "../manyPatients";

/** A screen that may hold very many entries. */
interface Crowded {
  name: string;
  many: number;
  account: Account;
  /** A light screen of the same portal. */
  elsewhere: string;
  fill: (backend: TestBackend, count: number) => void;
  open: (page: Page) => Promise<void>;
  field: (page: Page) => Locator;
  typed: string;
  views: (page: Page) => (() => Promise<void>)[];
}

/** Goes to a screen without loading the application anew. */
export const goTo = (page: Page, path: string, doctorScreen = "more") =>
  page.evaluate(
    ([path, doctorScreen]) => {
      history.replaceState({ ...history.state, usr: { doctorScreen }, key: String(Math.random()) }, "", path);
      dispatchEvent(new PopStateEvent("popstate", { state: history.state }));
    },
    [path, doctorScreen],
  );

const HOUR = 3_600_000;
const list = <T>(length: number, entry: (id: number) => T) => Array.from({ length }, (_, id) => entry(id));
const search = (page: Page) => page.getByRole("searchbox").first();
const tabs = (page: Page, ...names: RegExp[]) =>
  names.map((name) => () => page.getByRole("tab", { name }).first().click());
const doctor = { account: "doctor", elsewhere: "/medico", field: search } as const;

export const CROWDED: Crowded[] = [
  {
    ...doctor,
    name: "patients",
    many: 2000,
    fill: addPatients,
    async open(page) {
      await goTo(page, "/medico", "patients");
      await page.getByText("Ana Álvarez").first().waitFor();
    },
    typed: "luis",
    views: (page) => list(4, (row) => () => page.getByRole("listitem").nth(row).click()),
  },
  {
    ...doctor,
    name: "appointments",
    many: 2000,
    fill: (backend, count) =>
      backend.answer(
        "GET /api/appointments/me",
        list(count, (id) => ({
          id,
          status: "confirmed",
          modality: "video",
          scheduled_at: new Date(Date.now() + id * 2 * HOUR),
          patient: { full_name: `Paciente ${id}` },
        })),
      ),
    async open(page) {
      await goTo(page, "/medico", "agenda");
      await page.locator("#docappt-list li").first().waitFor();
    },
    typed: "paci",
    views: (page) => tabs(page, /Semana/, /Día/, /Agenda/, /Mes/),
  },
  {
    ...doctor,
    name: "movements",
    many: 1000,
    fill: (backend, count) =>
      backend.answer(
        "GET /api/accounting/movements",
        list(count, (id) => ({
          id,
          type: id % 3 ? "income" : "expense",
          concept: `Consulta ${id}`,
          currency: "EUR",
          status: "paid",
          amount: 40 + (id % 50),
          occurred_at: new Date(Date.now() - id * 4 * HOUR),
        })),
      ),
    async open(page) {
      await goTo(page, "/medico", "accounting");
      await page.getByRole("tab", { name: /Movimientos \d/ }).click();
      await search(page).waitFor();
    },
    typed: "cons",
    views: (page) => tabs(page, /Gastos/, /Resumen/, /Movimientos/),
  },
  {
    ...doctor,
    name: "messages",
    many: 2000,
    fill(backend, count) {
      backend.answer("GET /api/conversations", twoConversations);
      backend.answer("POST /api/conversations/:id/read", {});
      backend.answer(
        "GET /api/conversations/:id/messages",
        list(count, (id) => ({
          id: id + 1,
          sender_id: id % 2 ? "pac-lucia" : "med-elena",
          message: id === count - 1 ? "El último" : `Mensaje ${id}`,
          created_at: new Date(Date.now() - (count - id) * 360_000),
        })),
      );
    },
    async open(page) {
      await goTo(page, "/medical-chat");
      await pressOnCard(page, LUCIA, "Abrir Chat");
      await page.locator("text=El último").last().waitFor();
    },
    field: (page) => page.locator("textarea"),
    typed: "hola",
    views: (page) =>
      [ANTONIO, LUCIA, ANTONIO].map(
        (name) => () => page.locator(`button:has-text("${name}")`).first().click(),
      ),
  },
  {
    name: "places",
    many: 500,
    account: "patient",
    elsewhere: "/paciente/mas",
    fill(backend, count) {
      const places = list(count, (id) => ({
        id,
        name: `Centro ${id}`,
        lat: 40 + id / 10_000,
        lng: -3 + (id % 25) / 500,
        distance_km: id / 100,
      }));
      const [external, pharmacies] = [places.slice(0, count * 0.6), places.slice(count * 0.6)];
      backend.answer("GET /api/specialist-search", { center: { lat: 40, lng: -3 }, external, pharmacies });
    },
    async open(page) {
      await goTo(page, "/paciente/especialistas/presencial");
      await page.getByPlaceholder("Ciudad, pueblo o barrio").fill("Soria");
      await page.keyboard.press("Enter");
      await page.locator(".leaflet-marker-icon").first().waitFor();
    },
    field: (page) => page.getByPlaceholder("Filtrar por nombre…"),
    typed: "o 49",
    views: (page) => tabs(page, /Farmacias/, /Tod/, /Farmacias/, /Tod/),
  },
];
