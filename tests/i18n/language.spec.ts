import type { Page } from "@playwright/test";
import { expect, test } from "../fixture";

const texts = {
  es: "Selecciona tu portal de acceso",
  en: "Select your access portal",
  ar: "حدد بوابة الوصول الخاصة بك",
};

async function openPicker(page: Page) {
  await page.getByRole("button", { name: /^(Cambiar idioma|Change language)/ }).click();
  return page.getByRole("listbox").getByRole("option");
}

test("a language chosen from the list speaks at once and on the next visit", async ({ page, backend }) => {
  await page.goto("/login");
  await expect(page.getByText(texts.es)).toBeVisible();
  expect(backend.asked("GET /api/i18n/:lang")).toHaveLength(0);

  const options = await openPicker(page);
  await expect(options.nth(3)).toBeVisible();
  expect((await options.allInnerTexts()).slice(0, 4).map((text) => text.split("\n")[0])).toEqual([
    "Español",
    "English",
    "Français",
    "العربية",
  ]);
  const search = page.getByRole("textbox", { name: "Buscar idioma…" });
  await search.fill("qwerty");
  await expect(page.getByRole("listbox")).toHaveText("—");
  await page.mouse.click(5, 800);
  await expect(search).toBeHidden();

  await openPicker(page);
  await expect(search).toHaveValue("");
  await search.fill(" AR ");
  await options.filter({ hasText: "العربية" }).click();
  await expect(search).toBeHidden();
  await expect(page.getByText(texts.ar)).toBeVisible();
  await page.reload();
  await expect(page.getByText(texts.ar)).toBeVisible();
  await expect(page.locator("html")).toHaveAttribute("dir", "rtl");
});

test("a language without a catalog shows English until the backend has translated it", async ({
  page,
  backend,
}) => {
  let finish = () => {};
  const translated = new Promise<void>((resolve) => {
    finish = resolve;
  });
  backend.answer("GET /api/i18n/:lang", async () => {
    await translated;
    return Response.json({ strings: { portal_select: "Wähle deinen Zugang" }, complete: true });
  });
  await page.goto("/login");
  const options = await openPicker(page);
  await options.filter({ hasText: "Deutsch" }).click();
  await expect(page.getByText(texts.en)).toBeVisible();
  finish();
  await expect(page.getByText("Wähle deinen Zugang")).toBeVisible();
  await expect(page.getByText("I am a Patient")).toBeVisible();
});

test.describe("on an Arabic page", () => {
  test.use({ language: "ar" });

  test("words in another language keep their order, and Arabic ones theirs", async ({ page }) => {
    await page.goto("/login");
    await expect(page.locator("html")).toHaveAttribute("dir", "rtl");
    const runs = (text: string) =>
      page.getByRole("main").evaluate(async (main, text) => {
        const line = main.appendChild(Object.assign(document.createElement("p"), { textContent: text }));
        await new Promise(requestAnimationFrame);
        const [first, last] = [0, text.length - 1].map((at) => {
          const letter = new Range();
          letter.setStart(line.firstChild!, at);
          letter.setEnd(line.firstChild!, at + 1);
          return letter.getBoundingClientRect().left;
        });
        return first! < last! ? "rightwards" : "leftwards";
      }, text);

    expect(await runs("10 años")).toBe("rightwards");
    expect(await runs("Nothing was found.")).toBe("rightwards");
    expect(await runs("TELAU يساعدك")).toBe("leftwards");
  });
});
