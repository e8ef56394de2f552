import type { Page } from "@playwright/test";

export const SPECIALISTS = "/paciente/especialistas/video";
export const CENTRES = "/paciente/especialistas/presencial";

export const pin = (page: Page, name: string) => page.locator(`.leaflet-marker-icon[aria-label="${name}"]`);
export const cards = (page: Page) => page.getByRole("main").getByRole("heading", { level: 3 });

export async function searchIn(page: Page, locality: string) {
  await page.getByLabel("Localidad").fill(locality);
  await page.keyboard.press("Enter");
}

interface Faked {
  questions: [PositionCallback, PositionErrorCallback][];
  opened: string[];
}

/**
 * A device that says where it is when the test does, and whose new windows are only noted. It gives none to be
 * filled later, as a browser does long after the press.
 */
export async function fakeDevice(page: Page, permission: PermissionState) {
  await page.addInitScript((state) => {
    const faked: Faked = { questions: [], opened: [] };
    const query = navigator.permissions.query.bind(navigator.permissions);
    navigator.permissions.query = async (what) =>
      what.name === "geolocation" ? ({ state } as PermissionStatus) : query(what);
    navigator.geolocation.getCurrentPosition = (found, failed) => faked.questions.push([found, failed!]);
    Object.assign(window, { faked, open: (address: string) => void (address && faked.opened.push(address)) });
  }, permission);
  const faked = () => page.evaluateHandle<Faked>("window.faked");

  return {
    asked: async () => (await faked()).evaluate(({ questions }) => questions.length),
    opened: async () => (await faked()).evaluate(({ opened }) => opened),
    /** Answers the latest question; without a position, by refusing. */
    async answer(coords?: { latitude: number; longitude: number }) {
      await page.waitForFunction(() => (window as unknown as { faked: Faked }).faked.questions.length > 0);
      await (await faked()).evaluate(({ questions }, coords) => {
        const [found, failed] = questions.pop()!;
        if (coords) found({ coords } as GeolocationPosition);
        else failed({ code: 1 } as GeolocationPositionError);
      }, coords);
    },
  };
}
