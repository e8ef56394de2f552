import { readFileSync } from "node:fs";
import type { Page } from "@playwright/test";
import type { TestBackend } from "../backend";

export const FATHER = "pac-antonio";
export const MOTHER = "pac-carmen";
export const PANEL = "GET /api/family/panel";
export const TARGET = "x-target-patient-id";

export const button = (within: Pick<Page, "getByRole">, name: string | RegExp) =>
  within.getByRole("button", { name, exact: true });

export const photo = (name = "jardin.jpg") => ({
  name,
  mimeType: "image/jpeg",
  buffer: readFileSync("public/images/abstract_woman_bg.jpg"),
});

/** The father calls his daughter from his tablet. */
export async function ringFromTablet(backend: TestBackend): Promise<{ id: number }> {
  const answer = await fetch(`${backend.addressForNode}/api/family/calls/pac-marta`, {
    method: "POST",
    headers: { Authorization: `Bearer ${backend.tokenFor("antonio@demo.test")}` },
  });
  return answer.json();
}
