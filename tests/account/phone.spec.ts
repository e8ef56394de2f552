import { expect, test } from "../fixture";
import { insidePhoneShell } from "../phoneShell";

test.describe("a newer version of the app", () => {
  const manifest = { version: "v1.1.192", apkUrl: "https://cdn.example/telau.apk", sha256: "abc" };

  test("is downloaded inside the app, and can wait until the next screen", async ({ page, backend }) => {
    backend.answer("GET /api/version", manifest);
    await insidePhoneShell(page, backend, { version: "1.1.190" });
    await page.addInitScript(() => {
      window.AndroidUpdater = {
        downloadAndInstall: () => window.shell.calls.push(["unchecked"]),
        downloadAndInstallVerified: (...given) => window.shell.calls.push(["download", given]),
      };
    });
    await page.goto("/login");
    await page.getByRole("button", { name: "ACTUALIZAR AHORA" }).click();
    await expect(page.getByText("Preparando descarga...")).toBeVisible();
    await page.keyboard.press("Escape");
    await page.evaluate(() => window.onApkDownloadProgress?.(3, 3 * 1048576, 58 * 1048576));
    await expect(page.getByText("3.0 MB / 58.0 MB")).toBeVisible();
    await page.evaluate(() => window.onApkDownloadError?.("Sin espacio"));
    await expect(page.getByRole("alert")).toContainText("Sin espacio");
    await page.getByRole("button", { name: "REINTENTAR DESCARGA" }).click();
    await page.evaluate(() => window.onApkDownloadSuccess?.());
    await expect(page.getByRole("button", { name: "REABRIR INSTALADOR" })).toBeVisible();
    await page.getByRole("button", { name: "Recordar más tarde" }).click();
    await expect(page.getByText("¡Nueva versión disponible!")).toBeHidden();
    const download = ["download", ["https://cdn.example/telau.apk", "abc"]];
    expect(await page.evaluate(() => window.shell.calls)).toEqual([download, download]);
  });

  test("can't be passed over when the backend insists", async ({ page, backend }) => {
    backend.answer("GET /api/version", { ...manifest, forceUpdate: true });
    await insidePhoneShell(page, backend, { version: "1.1.190" });
    await page.goto("/login");
    const prompt = page.getByRole("dialog", { name: "¡Nueva versión disponible!" });
    await expect(prompt).toBeVisible();
    await page.keyboard.press("Escape");
    await expect(prompt.getByRole("button")).toHaveCount(1);
  });

  test("is not looked for further once an older manifest has answered", async ({ page, backend }) => {
    backend.refuse("GET /api/version", 503);
    const asked: string[] = [];
    page.on("request", (request) => {
      const { pathname } = new URL(request.url());
      if (pathname.includes("version")) asked.push(pathname);
    });
    await insidePhoneShell(page, backend, { version: "1.0.5" });
    await page.route("**/telau.localhost*/api/version", (route) =>
      route.fulfill({ json: { version: "1.0.1" } }),
    );
    await page.goto("/login");
    await expect.poll(() => asked).toEqual(["/api/version", "/api/version"]);
    await expect(page.getByRole("button", { name: /Soy Paciente/ })).toBeEnabled();
  });
});

test.describe("links", () => {
  test("a kiosk signs in with its code and shows the section that the link names", async ({
    page,
    backend,
  }) => {
    await insidePhoneShell(page, backend, { launchAddress: "telau://mayor/Juegos?login=TABLETA-82" });
    await page.goto("/");
    await expect(page).toHaveURL(/\/paciente$/);
    await expect.poll(() => backend.asked("GET /api/patient/profile").length).toBeGreaterThan(0);
    expect(backend.bodies("POST /api/auth/device-login")).toEqual([{ code: "TABLETA-82" }]);
    expect(backend.asked("GET /api/auth/profiles")).toHaveLength(0);
    const kept = await page.evaluate(() => [
      localStorage.getItem("telau_senior_mode"),
      localStorage.getItem("telau_active_profile"),
    ]);
    expect(kept).toEqual(["1", '{"hasFamilyProfiles":false}']);

    await page.reload();
    await expect(page).toHaveURL(/\/paciente$/);
    expect(backend.asked("POST /api/auth/device-login")).toHaveLength(1);
  });

  test("the page for older people does the same in a browser; a refused code leads to the sign-in", async ({
    page,
    backend,
  }) => {
    backend.refuse("POST /api/auth/device-login", 401);
    await page.goto("/mayor?seccion=mis_citas&login=A 1");
    await expect(page).toHaveURL(/\/login$/);
    await expect(page.getByRole("button", { name: /Soy Paciente/ })).toBeVisible();
    expect(backend.bodies("POST /api/auth/device-login")).toEqual([{ code: "A1" }]);
    expect(await page.evaluate(() => sessionStorage.getItem("telau_senior_open"))).toBe("mis_citas");
  });

  test("an e-mail's link opens the app once, and opens in it while it runs", async ({ page, backend }) => {
    backend.answer("POST /api/auth/verify-email", {});
    await insidePhoneShell(page, backend, { launchAddress: "https://app.telau.example/verificar?token=0" });
    await page.goto("/");
    await page.getByRole("button", { name: "Ir a iniciar sesión" }).click();
    await page.reload();
    await expect(page.getByRole("button", { name: /Soy Paciente/ })).toBeVisible();
    expect(backend.asked("POST /api/auth/verify-email")).toHaveLength(1);
    await page.evaluate(() => {
      window.shell.report("address", "http://app.telau.example/verificar?token=1");
      window.shell.report("address", "https://app.telau.example/restablecer?token=2");
    });
    await expect(page).toHaveURL(/\/restablecer\?token=2$/);
  });
});

test("the phone's back button closes what is open, goes back, then leaves the app", async ({
  page,
  backend,
}) => {
  await insidePhoneShell(page, backend);
  const back = () => page.evaluate(() => window.shell.report("back"));
  const left = () => page.evaluate(() => window.shell.calls.filter(([name]) => name === "exit").length);
  await page.goto("/legal/terminos");
  await expect(page.getByRole("heading", { name: "Términos de uso" })).toBeVisible();
  await back();
  await expect(page).toHaveURL(/\/login$/);

  await page.getByRole("button", { name: /Soy Paciente/ }).click();
  await page.getByRole("tab", { name: "Crear Cuenta" }).click();
  await page.getByRole("button", { name: "Términos de uso" }).click();
  await expect(page.getByRole("heading", { name: "1. Qué es TELAU" })).toBeVisible();
  await back();
  await expect(page.getByRole("heading", { name: "1. Qué es TELAU" })).toBeHidden();
  expect(await left()).toBe(0);
  await back();
  expect(await left()).toBe(1);
});

test("the phone's back button leaves the family app from its first page", async ({ page, backend }) => {
  await insidePhoneShell(page, backend, { token: backend.tokenFor("family@demo.test") });
  await page.goto("/familia");
  await expect(page.getByRole("banner")).toBeVisible();
  await page.evaluate(() => window.shell.report("back"));
  await expect
    .poll(() => page.evaluate(() => window.shell.calls.some(([name]) => name === "exit")))
    .toBe(true);
});

test("after the sign-in the phone is registered for notices, and a tapped one opens inside the app only", async ({
  page,
  backend,
}) => {
  const token = backend.tokenFor("patient@demo.test");
  await insidePhoneShell(page, backend, { pushPermission: "prompt", token });
  await page.goto("/paciente");
  await expect
    .poll(() => page.evaluate(() => window.shell.calls.some(([name]) => name === "register")))
    .toBe(true);
  await page.evaluate(() => {
    window.shell.report("token", "device-1");
    window.shell.report("token", "device-2");
  });
  await expect.poll(() => backend.asked("POST /api/notifications/fcm-token").length).toBe(1);
  expect(backend.asked("POST /api/notifications/fcm-token")[0]?.body).toEqual({ token: "device-1" });
  expect(await page.evaluate(() => window.shell.calls[1])).toEqual([
    "channel",
    { id: "telau_avisos", name: "Avisos de TELAU", importance: 4, visibility: 1, vibration: true },
  ]);

  for (const url of ["https://other.example/paciente/citas", "//other.example/paciente/citas"]) {
    await page.evaluate((url) => window.shell.report("tap", { url }), url);
    await expect(page).toHaveURL(/\/paciente$/);
  }
  await page.evaluate(() => window.shell.report("tap", { url: "/paciente/citas" }));
  await expect(page).toHaveURL(/\/paciente\/citas$/);
});

test.describe("the phone's Google accounts", () => {
  const cases = [
    ["a cancelled choice says nothing", { failure: "User CANCELLED" }, ""],
    ["a failure is told", { failure: "Network down" }, "No se pudo entrar con Google. Inténtalo otra vez."],
    ["an answer without a token too", {}, "No se pudo entrar con Google. Inténtalo otra vez."],
    ["a chosen one signs in", { token: "id-token" }, "Bloqueada"],
  ] as const;
  for (const [title, google, message] of cases) {
    test(title, async ({ page, backend }) => {
      backend.answer("GET /api/auth/config", { google_client_id: "client" });
      backend.refuse("POST /api/auth/google", 403, "Bloqueada");
      await insidePhoneShell(page, backend, { google });
      await page.goto("/login");
      await page.getByRole("button", { name: /Soy Paciente/ }).click();
      await expect(page.getByRole("checkbox", { name: /Mantener la sesión/ })).toBeHidden();
      await page.getByRole("button", { name: "Continuar con Google" }).click();
      await expect.poll(() => page.evaluate(() => window.shell.calls)).toContainEqual(["google", "client"]);
      if (message) await expect(page.getByRole("alert")).toHaveText(message);
      else await expect(page.getByRole("alert")).toBeHidden();
    });
  }
});
