/*
 * Checks the patient's home page in the browser: its layout at phone and computer sizes, and the
 * ways that lead on from it. The layout tests resize one loaded page and measure text size,
 * overflow and what lies in the viewport. The others follow files into a new chat, open the
 * account drawer and menu, lose the connection, and follow a link that opens a sheet. Tests run at
 * the default phone layout unless their group applies the desktop settings.
 */
import type { Page } from "@playwright/test";
import { chooseFiles, pdf } from "../../files";
import { desktop, expect, test } from "../../fixture";

/**
 * The bytes are a PDF header whatever type is named, so a text file made here can only be told
 * apart by its name or type.
 */
const file = (name: string, mimeType: string) => ({ name, mimeType, buffer: Buffer.from("%PDF-1.4") });
const waitingFiles = (page: Page) => page.getByRole("button", { name: "Quitar archivo" });
const home = (page: Page) => page.getByRole("heading", { name: /Tu salud/ });

const pickFiles = (page: Page, ...files: ReturnType<typeof file>[]) =>
  chooseFiles(page, /Adjuntar cualquier archivo/, files);

/**
 * Builds the paste inside the page, because DataTransfer and File exist only there; the name and
 * type are handed over as serialisable strings. The event bubbles from the body, so a listener on
 * the document or window hears it as well.
 */
async function pasteFile(page: Page, name: string, type: string) {
  await page.evaluate(
    ([name, type]) => {
      const clipboardData = new DataTransfer();
      clipboardData.items.add(new File(["%PDF-1.4"], name, { type }));
      document.body.dispatchEvent(
        new ClipboardEvent("paste", { clipboardData, bubbles: true, cancelable: true }),
      );
    },
    [name, type] as const,
  );
}

/** The size, as drawn, of the smallest text of the main area. */
const smallestWords = (page: Page) =>
  page.getByRole("main").evaluate((main) => {
    // The computed font size leaves out CSS zoom, so it is multiplied by the zoom in effect: 15 px
    // at a zoom of 0.8 is drawn at 12 px.
    const sizes = [...main.querySelectorAll("p, span")].map(
      (text) => Number.parseFloat(getComputedStyle(text).fontSize) * text.currentCSSZoom,
    );
    // Rounding to a tenth keeps fractions from the zoom from failing the limit: 11.96 counts as
    // 12.
    return Math.round(Math.min(...sizes) * 10) / 10;
  });

test("the phone's home is one screen, and scrolls inside where its words would fall below 12 px", async ({
  page,
  signIn,
}) => {
  await signIn("patient");
  await expect(home(page)).toBeVisible();
  // The third value says whether the last banner must be in view without scrolling. Height decides
  // it here: at 390 px wide, 844 px is enough and 664 px is not.
  for (const [width, height, isWhole] of [
    [390, 844, true],
    [390, 664, false],
    [360, 740, true],
    [360, 640, false],
    [1023, 760, true],
  ] as const) {
    await page.setViewportSize({ width, height });
    const banner = page.getByRole("button", { name: /Medicina preventiva/ });
    if (!isWhole) await banner.scrollIntoViewIfNeeded();
    // The ratio of 0.98 tolerates a sliver lost to fractional pixels. The size is passed as the
    // message so that a failure names its row.
    await expect(banner, `${width}x${height}`).toBeInViewport({ ratio: 0.98 });
    expect(await smallestWords(page), `${width}x${height}`).toBeGreaterThanOrEqual(12);
    // The document itself may not scroll in either direction at any of these sizes. Where the
    // content is too tall, an inner container has to do the scrolling.
    const scrolls = await page.evaluate(() => {
      const { scrollHeight, scrollWidth } = document.documentElement;
      return scrollHeight > innerHeight || scrollWidth > innerWidth;
    });
    expect(scrolls, `${width}x${height}`).toBe(false);
  }

  // Large text on a narrow phone pushes nothing off the bar.
  await page.setViewportSize({ width: 360, height: 740 });
  await page.evaluate(() => {
    document.documentElement.dataset.textSize = "xl";
  });
  await expect(page.getByRole("button", { name: "Mi cuenta" }).first()).toBeInViewport({ ratio: 1 });
  // The text size is put back so that the check at the computer's width starts from normal text.
  await page.evaluate(() => {
    document.documentElement.dataset.textSize = "normal";
  });

  // One pixel wider than the widest above, and it is the computer's.
  await page.setViewportSize({ width: 1024, height: 760 });
  await expect(page.getByRole("button", { name: /Pregunta a TELAU\.\.\./ })).toBeHidden();
  await expect(page.getByRole("button", { name: /Entiende tus pruebas médicas/ })).toBeVisible();
});

test("the motto shows where it fits beside the bar's buttons, and leaves the name alone", async ({
  page,
  signIn,
}) => {
  await signIn("patient", "/paciente");
  const bar = page.locator("header");
  const motto = bar.getByText("BETTER HEALTH.");
  // Between 390 and 412 px the motto starts to fit. The name beside it has to stay entirely in
  // view at each width, whether the motto shows or not.
  for (const [width, fits] of [
    [360, false],
    [390, false],
    [412, true],
    [820, true],
  ] as const) {
    await page.setViewportSize({ width, height: 844 });
    if (fits) await expect(motto).toBeInViewport({ ratio: 1 });
    else await expect(motto).not.toBeInViewport();
    await expect(bar.getByRole("img", { name: "TELAU" })).toBeInViewport({ ratio: 1 });
  }
});

test("files from the home wait in a new chat", async ({ page, signIn }) => {
  await signIn("patient");
  // Three files are picked and two arrive: the text file is left out without holding back the
  // PDFs.
  await pickFiles(page, pdf("uno.pdf"), pdf("dos.pdf"), file("notas.txt", "text/plain"));
  await expect(page).toHaveURL(/\/paciente\/chat$/);
  await expect(waitingFiles(page)).toHaveCount(2);

  // Above the evidence page too.
  await page.goto("/paciente/biblioteca");
  // The home is only expected to be attached, since the library page lies over it. Waiting for it
  // matters because a paste dispatched before anything listens is simply lost.
  await expect(home(page)).toBeAttached();
  await pasteFile(page, "captura.pdf", "application/pdf");
  await expect(page).toHaveURL(/\/paciente\/chat$/);
  // One file and not three: the chat is a new one, without the two picked earlier.
  await expect(waitingFiles(page)).toHaveCount(1);
});

test("the account drawer leads on and closes", async ({ page, signIn }) => {
  await signIn("patient");
  // More than one button can bear this name, so the first is taken. The drawer is opened twice,
  // once to be closed with Escape and once to lead to the appointments.
  const open = () => page.getByRole("button", { name: "Mi cuenta" }).first().click();
  const drawer = page.getByRole("dialog", { name: "Mi cuenta" });
  await open();
  await expect(drawer.getByText("Lucía Fernández Ortega")).toBeVisible();
  await page.keyboard.press("Escape");
  await expect(drawer).toBeHidden();

  await open();
  await drawer.getByRole("button", { name: "Mis citas médicas" }).click();
  await expect(page).toHaveURL(/\/paciente\/citas$/);
  await expect(drawer).toBeHidden();
});

test.describe("without a connection", () => {
  // Covers both messages a lost connection produces, "Failed to load resource" and "Failed to
  // fetch".
  test.use({ expectedError: /Failed to (load resource|fetch)/ });

  test("a sheet that can't be fetched leaves the home as it is, and opens later", async ({
    page,
    context,
    signIn,
  }) => {
    await signIn("patient");
    // The home must have loaded before the connection is cut; otherwise the test would fail on the
    // page itself rather than on the sheet.
    await home(page).waitFor();
    await context.setOffline(true);
    const security = page.getByRole("button", { name: /Tus datos están protegidos/ });
    await security.click();
    await expect(page.getByText(/Error de conexión/)).toBeVisible();
    await context.setOffline(false);
    // The same button is pressed again without a reload, so the failed attempt must not be
    // remembered as the final result.
    await security.click();
    await page.getByRole("button", { name: "Volver" }).click();
    await expect(security).toBeVisible();
  });
});

test("a link to the caregivers' device opens its sheet once", async ({ page, signIn }) => {
  await signIn("patient", "/paciente/mas?abrir=cuidadores");
  const back = page.getByRole("region").getByRole("button", { name: "Volver" }).first();
  await back.click();
  await expect(back).toBeHidden();
  // Closing the sheet takes the query out of the address. That is what keeps the reload below from
  // opening it again.
  await expect(page).toHaveURL(/\/paciente\/mas$/);
  await page.reload();
  // The heading is awaited first, because a page that is still blank would also pass the check for
  // a hidden button.
  await expect(page.getByRole("heading", { name: "Más Opciones" })).toBeVisible();
  await expect(back).toBeHidden();
});

test.describe("on a computer", () => {
  test.use(desktop);

  test("the hero fits its section, and the games are there for the old", async ({ page, signIn }) => {
    await signIn("family");
    await page.getByRole("button", { name: "Marta" }).click();
    const games = page.getByRole("button", { name: /Mente Activa/ });
    // Waiting for her full name makes the next check meaningful: the games are absent from a
    // loaded page, not from one still loading.
    await expect(page.getByRole("button", { name: "Marta Ruiz Navarro" })).toBeVisible();
    await expect(games).toBeHidden();
    await page.getByRole("button", { name: "Cambiar perfil" }).click();
    await page.getByRole("button", { name: "Antonio" }).click();
    await expect(games).toBeVisible();

    // The page publishes its shrink factor as a custom property, read here from the heading. It is
    // polled because the page may settle a moment after a resize.
    const scale = () =>
      home(page).evaluate((title) => Number(getComputedStyle(title).getPropertyValue("--hero-scale")));
    await expect.poll(scale).toBe(1);
    // A low window has to shrink the hero, but not so far that its text falls below 12 px.
    await page.setViewportSize({ width: 1024, height: 600 });
    await expect.poll(scale).toBeLessThan(1);
    expect(await smallestWords(page)).toBeGreaterThanOrEqual(12);
    const section = (await page.locator("section").first().boundingBox())!;
    const lowest = (await games.boundingBox())!;
    // The games button must end inside the section: with a top of 500 and a height of 60, the
    // section may not end above 560.
    expect(lowest.y + lowest.height).toBeLessThanOrEqual(section.y + section.height);
    // Growing the window again must bring the scale back to 1, so a reduced value may not stick.
    await page.setViewportSize({ width: 1440, height: 900 });
    await expect.poll(scale).toBe(1);
  });

  test("the account menu offers what the bar does not", async ({ page, signIn }) => {
    await signIn("patient");
    await page.getByRole("button", { name: "Lucía Fernández Ortega" }).click();
    await expect(page.getByRole("button", { name: "Panel familiar" })).toBeVisible();
    // Exactly one button of this name may exist on the page, so bar and menu together do not offer
    // it twice.
    await expect(page.getByRole("button", { name: "Contacto y soporte" })).toHaveCount(1);
    await page.setViewportSize({ width: 1023, height: 800 });
    await page.goto("/paciente/mas");
    await page.getByRole("button", { name: "Lucía Fernández Ortega" }).click();
    await expect(page.getByRole("button", { name: "Contacto y soporte" })).toHaveCount(1);
    await page.getByRole("button", { name: "TELAU Cuidadores (móvil o tablet)" }).first().click();
    // The pattern is anchored at the end, so an address still carrying a query such as
    // ?abrir=cuidadores would not match.
    await expect(page).toHaveURL(/\/paciente\/mas$/);
  });
});
