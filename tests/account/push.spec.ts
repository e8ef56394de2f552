import { expect, test } from "../fixture";

test.use({ serviceWorkers: "allow" });

test("a push is shown, and its click opens this site only", async ({ page, context, backend }) => {
  await context.grantPermissions(["notifications"], { origin: backend.address });
  const started = context.waitForEvent("serviceworker");
  await page.goto("/legal/terminos");
  const worker = await started;
  await page.evaluate(() => navigator.serviceWorker.ready.then(() => undefined));

  /** Shows a push and clicks its notification; answers what was shown and where the click led. */
  const push = (data: string) =>
    worker.evaluate(async (data) => {
      // biome-ignore lint/suspicious/noExplicitAny: the test's types are those of a page, not of a worker
      const scope = globalThis as any;
      const opened: string[] = [];
      scope.Clients.prototype.openWindow = async (address: string) => opened.push(address);
      scope.WindowClient.prototype.focus = async function () {
        opened.push(`focus ${new URL(this.url).pathname}`);
      };
      const raise = async (event: Event) => {
        const work: Promise<unknown>[] = [];
        // Only the browser's own events may be prolonged.
        Object.defineProperty(event, "waitUntil", { value: (part: Promise<unknown>) => work.push(part) });
        scope.dispatchEvent(event);
        await Promise.all(work);
      };
      await raise(new scope.PushEvent("push", { data }));
      const [notification] = await scope.registration.getNotifications();
      const { title, body, icon } = notification;
      await raise(new scope.NotificationEvent("notificationclick", { notification }));
      return { title, body, icon: new URL(icon).pathname, opened };
    }, data);

  const address = backend.address;
  const notice = { title: "Cita mañana", body: "A las 10", url: "/paciente/citas" };
  expect(await push(JSON.stringify(notice))).toEqual({
    title: "Cita mañana",
    body: "A las 10",
    icon: "/logo.png",
    opened: [`${address}/paciente/citas`],
  });
  expect(await push("Solo texto")).toMatchObject({
    title: "Notificación",
    body: "Solo texto",
    opened: [`${address}/`],
  });
  expect((await push(JSON.stringify({ ...notice, url: "//other.example/x" }))).opened).toEqual([
    `${address}/`,
  ]);
  expect((await push(JSON.stringify({ ...notice, url: "/legal/terminos" }))).opened).toEqual([
    "focus /legal/terminos",
  ]);
});

/** A browser with push, without the service behind it. */
function pretendPush({ permission, answer }: { permission: string; answer?: string }) {
  const made: string[] = [];
  const subscription = (key: BufferSource | string) => ({
    options: { applicationServerKey: key },
    unsubscribe: async () => made.push("unsubscribed"),
    toJSON: () => ({ endpoint: "https://push.example/1" }),
  });
  let current: unknown = subscription(new Uint8Array([4, 1, 2]).buffer);
  Object.assign(PushManager.prototype, {
    getSubscription: async () => current,
    subscribe: async ({ applicationServerKey, userVisibleOnly }: PushSubscriptionOptionsInit) => {
      made.push(`subscribed ${userVisibleOnly}`);
      current = subscription((applicationServerKey as Uint8Array<ArrayBuffer>).slice().buffer);
      return current;
    },
  });
  Object.defineProperty(Notification, "permission", { get: () => permission });
  Notification.requestPermission = async () => answer as NotificationPermission;
  Object.assign(window, { made });
}

test("a subscription made with an older key is replaced", async ({ page, backend, signIn }) => {
  await page.addInitScript(pretendPush, { permission: "granted" });
  await signIn("doctor", "/medico");
  await page
    .getByRole("button", { name: /avisos/i })
    .first()
    .click();
  await expect(page.getByRole("button", { name: "Notificaciones On" })).toBeDisabled();
  expect(await page.evaluate("made")).toEqual(["unsubscribed", "subscribed true"]);
  expect(backend.asked("POST /api/notifications/subscribe")[0]?.body).toEqual({
    endpoint: "https://push.example/1",
  });
});

test("nothing is asked before the switch is pressed; a refusal is told", async ({
  page,
  backend,
  signIn,
}) => {
  await page.addInitScript(pretendPush, { permission: "default", answer: "denied" });
  await signIn("doctor", "/medico");
  await page
    .getByRole("button", { name: /avisos/i })
    .first()
    .click();
  await page.getByRole("button", { name: "Activar Notificaciones" }).click();
  await expect(page.getByText("Debes permitir las notificaciones en tu navegador.")).toBeVisible();
  await expect(page.getByRole("button", { name: "Notificaciones bloqueadas" })).toBeDisabled();
  expect(backend.asked("POST /api/notifications/subscribe")).toHaveLength(0);
});
