import type { Page } from "@playwright/test";

/** Google's script, as far as this application uses it. Its button signs Ana Ruiz in. */
export async function fakeGoogleSignIn(page: Page) {
  await page.route("https://accounts.google.com/gsi/client", (route) =>
    route.fulfill({
      contentType: "text/javascript",
      body: `let options;
          window.google = { accounts: { id: {
            initialize: (given) => { options = given; },
            renderButton: (place, { width, locale }) => {
              const button = document.createElement("button");
              button.textContent = "Google " + locale;
              button.style.width = width + "px";
              const claims = { aud: options.client_id, email: "ana@gmail.test", name: "Ana Ruiz" };
              button.onclick = () => options.callback({ credential: "." + btoa(JSON.stringify(claims)) });
              place.replaceChildren(button);
            },
          } } };`,
    }),
  );
}
