/*
 * Runs the whole backend and checks how it holds up at its edges: local addresses, malformed and
 * oversized bodies, and WebSocket connections. Each test starts its own backend, so data changed
 * in one doesn't reach another. The socket tests share withEcho, which adds an echo room and a
 * client that reports either the first message or the close code.
 */
import { once } from "node:events";
import { connect } from "node:net";
import { expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { runBackend } from "./testing";

test("other addresses of the machine don't reach it", async () => {
  const { port, ask } = await runBackend();
  expect((await ask("/api/version")).status).toBe(200);
  await expect(fetch(`http://[::1]:${port}/api/version`)).rejects.toThrow();
  // The timeout ends the attempt where the system leaves such a connection hanging instead of
  // refusing it.
  await expect(
    fetch(`http://127.0.0.2:${port}/api/version`, { signal: AbortSignal.timeout(1000) }),
  ).rejects.toThrow();
});

test("no endpoint fails on an empty or a broken body", { timeout: 120_000 }, async () => {
  const { api, tokenOf } = await runBackend();
  const bodies = [
    ["application/json", "{}"],
    ["application/json", "{"],
    ["multipart/form-data; boundary=x", "--x\r\nbroken"],
  ] as const;
  // A set, because the same endpoint may fail for several accounts and bodies but should be
  // reported once.
  const failed = new Set<string>();
  for (const token of ["patient", "doctor", "verifier"].map(tokenOf)) {
    // The pattern picks POST, PUT and PATCH, the methods here that carry a body.
    for (const { method, path } of api.routes.filter(({ method }) => /^P/.test(method))) {
      for (const [type, body] of bodies) {
        const headers = { Authorization: `Bearer ${token}`, "Content-Type": type };
        // Path parameters become 1, so "/api/reviews/:id/reply" is asked as
        // "/api/reviews/1/reply".
        const answer = await api.request(path.replace(/:[^/]+/g, "1"), { method, headers, body });
        // A refusal is fine as long as it explains itself in `detail`; the 500 is tested first, so
        // its body needn't be read.
        if (answer.status === 500 || (answer.status >= 400 && !(await answer.json()).detail))
          failed.add(`${method} ${path}`);
      }
    }
  }
  expect([...failed]).toEqual([]);
});

test.each([
  ["/api/medications", null],
  ["/api/medications", []],
  ["/api/medications", { medication_name: 7 }],
  ["/api/medications", { medication_name: "Hierro", moments: ["merienda"] }],
  ["/api/chat/general", { messages: [null] }],
  ["/api/chat/general", { messages: [{ role: "user", content: {} }] }],
  ["/api/patient/profile", { allergies: ["Huevo"] }],
  ["/api/health/readings", { kind: "weight", value1: "68" }],
  ["/api/appointments", { doctor_id: 11, scheduled_at: "2031-13-45" }],
  ["/api/auth/change-password", { current_password: "demo1234" }],
  ["/api/health/readings?days=many", undefined],
  ["/api/doctors/11/slots?from=soon", undefined],
])("%s refuses %j", async (path, json) => {
  const answer = await (await runBackend()).ask(path, { as: "patient", json });
  expect([answer.status, await answer.json()]).toEqual([422, { detail: expect.any(String) }]);
});

test("null is an absent field, and a profile keeps the fields that the backend doesn't know", async () => {
  const { read } = await runBackend();
  const medication = { medication_name: "Hierro", dosage: null, id: 1 };
  // The id sent along is not adopted: the entry comes back with 1001 instead of 1.
  expect(await read("/api/medications", { as: "patient", json: medication })).toMatchObject({
    dosage: "",
    id: 1001,
  });
  const profile = await read("/api/patient/profile", {
    as: "patient",
    json: { allergies: null, pet: "gato" },
  });
  expect(profile).toMatchObject({ allergies: "", pet: "gato", blood_type: "A+" });
});

test("a body is refused by its size, whether it names it or not, and a count has a bound", async () => {
  const { ask, read } = await runBackend();
  const path = "/api/auth/forgot-password";
  // A stream has no length known in advance, so the request can't announce one and the backend has
  // to count while reading. Node's fetch demands `duplex` for such a body.
  const unnamed = (text: string) => ({ body: new Blob([text]).stream(), duplex: "half" });
  const huge = JSON.stringify({ email: "x".repeat(5_000_000) });
  expect((await ask(path, unnamed('{"email":"x"}'))).status).toBe(200);
  for (const asking of [{ body: huge }, unnamed(huge)]) {
    const answer = await ask(path, asking);
    expect([answer.status, await answer.json()]).toEqual([413, { detail: expect.any(String) }]);
  }
  // The bound is on the days examined; without it, this request would loop almost a billion times.
  expect((await read("/api/doctors/11/slots?days=999999999")).length).toBeLessThan(3000);
});

async function withEcho() {
  const backend = await runBackend();
  // The room can be added after the start because the server looks up the path at each upgrade.
  backend.sockets.set("/api/echo", (line) =>
    line.onFrame({ say: "string" }, async ({ say }) => {
      if (say === "fail") throw new Error("fault");
      line.send({ say, to: line.account.email });
    }),
  );
  async function talk(...frames: (object | string)[]) {
    const socket = new WebSocket(`ws://127.0.0.1:${backend.port}/api/echo?language=es`);
    await once(socket, "open");
    for (const frame of frames) socket.send(typeof frame === "string" ? frame : JSON.stringify(frame));
    // Whichever comes first settles it: a message parses to an object, a close to its numeric
    // code. A test can therefore expect 1008 or an echoed frame from the same function.
    const [end] = await Promise.race([once(socket, "message"), once(socket, "close")]);
    return JSON.parse(String(end));
  }
  return { ...backend, talk, auth: { action: "auth", token: backend.tokenOf("patient") } };
}

test("a socket is served after its token, and a bad frame closes only that socket", async () => {
  const { talk, auth } = await withEcho();
  // Silences the one error that the "fail" frame is meant to log. The count below then proves that
  // refused tokens and bad frames log nothing.
  const logged = vi.spyOn(console, "error").mockImplementationOnce(() => {});
  expect(await talk({ say: "hola" })).toBe(1008);
  expect(await talk({ ...auth, token: "forged" }, { say: "hola" })).toBe(1008);
  expect(await talk(auth, "{")).toBe(1008);
  // The frame exceeds the server's maximum payload, which closes with 1009 rather than the 1008 of
  // a malformed frame.
  expect(await talk(auth, "x".repeat(1_100_000))).toBe(1009);
  expect(await talk(auth, { say: "fail" })).toBe(1011);
  expect(logged).toHaveBeenCalledOnce();
  expect(await talk(auth, { say: "hola" })).toEqual({ say: "hola", to: "patient@demo.test" });
});

test.each([
  ["//", "404"],
  ["/api/echo", "101"],
])("an upgrade for %s with rubbish after it leaves the backend running", async (path, status) => {
  const { port, ask } = await withEcho();
  // A raw connection is used because it can send stray bytes right behind the upgrade request.
  const connection = connect(port, "127.0.0.1");
  const key = Buffer.alloc(16).toString("base64");
  connection.write(
    `GET ${path} HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\nSec-WebSocket-Key: ${key}\r\n\r\nrubbish`,
  );
  expect(String(await once(connection, "data"))).toContain(`HTTP/1.1 ${status}`);
  // The reset cuts the connection abruptly; the next request shows that the process outlived it.
  connection.resetAndDestroy();
  expect((await ask("/api/version")).status).toBe(200);
});
