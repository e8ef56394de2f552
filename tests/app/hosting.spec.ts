/*
 * Checks the server's answers by direct requests: app addresses give HTML, while a missing script
 * and an unknown API path give 404. A browser then loads the site, because the name of a real
 * script is only learnt from the page asking for it.
 */
import { expect, test } from "../fixture";

test("the site serves its page for every address, and nothing else as a page", async ({ page, request }) => {
  for (const path of ["/", "/paciente/citas", "/dr/elena%20martin"]) {
    const answer = await request.get(path);
    expect(answer.headers()["content-type"], path).toContain("text/html");
    expect(answer.headers()["content-security-policy"]).toContain("frame-ancestors 'none'");
  }
  expect((await request.get("/hashed/gone.js")).status()).toBe(404);
  const unknown = await request.get("/api/nothing");
  expect([unknown.status(), await unknown.json()]).toEqual([404, { detail: "Not Found" }]);

  const script = page.waitForResponse(/\/hashed\/.*\.js$/);
  await page.goto("/");
  const headers = await (await script).allHeaders();
  expect(headers).toMatchObject({
    "content-encoding": "br",
    "cache-control": "public, max-age=31536000, immutable",
  });
});
