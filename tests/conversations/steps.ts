import type { Page } from "@playwright/test";
import type { TestBackend } from "../backend";

export const LUCIA = "Lucía Fernández Ortega";
export const ANTONIO = "Antonio Ruiz Serrano";
export const ELENA = "Elena Martín Soler";

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).and(page.locator(":not([inert] *)"));

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

export const pressOnCard = (page: Page, person: string, name: string) =>
  page.getByRole("article", { name: person }).getByRole("button", { name }).click();

export const goOnCall = (backend: TestBackend) =>
  backend.askAs("doctor", "PUT /api/doctor/on-call", { on_call: true });

/** Two conversations with ids that a test can name. */
export const twoConversations = [
  { id: 1, patient_id: "pac-lucia", doctor_id: "med-elena", patient_name: LUCIA, doctor_name: ELENA },
  { id: 2, patient_id: "pac-antonio", doctor_id: "med-elena", patient_name: ANTONIO, doctor_name: ELENA },
];

/** Each answer of a route waits for the test, which gives them in any order. */
export function answersByHand(backend: TestBackend, route: Parameters<TestBackend["answer"]>[0]) {
  const waiting: ((answer: Response) => void)[] = [];
  backend.answer(route, () => new Promise<Response>((resolve) => waiting.push(resolve)));
  return (place: number, json: unknown, status = 200) => waiting[place]!(Response.json(json, { status }));
}

export const PICTURE = "public/icon-192.png";
