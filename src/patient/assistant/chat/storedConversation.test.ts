import { afterEach, expect, test, vi } from "vitest";
import { readStoredConversation, storeConversation } from "./storedConversation";

/** A store that holds so many letters. */
function stubStore(room: number) {
  const entries = new Map<string, string>();
  vi.stubGlobal("sessionStorage", {
    getItem: (key: string) => entries.get(key) ?? null,
    removeItem: (key: string) => entries.delete(key),
    setItem: (key: string, value: string) => {
      if (value.length > room) throw new DOMException("", "QuotaExceededError");
      entries.set(key, value);
    },
  });
  return entries;
}

afterEach(() => vi.unstubAllGlobals());

test("a reload brings back the words, not the pictures and not what was going on", () => {
  stubStore(5000);
  const picture = `data:image/png;base64,${"A".repeat(50_000)}`;
  const attachment = { name: "foto.png", type: "image" as const, previewUrl: picture };
  storeConversation({
    id: "s1",
    messages: [
      { type: "user", text: "Mira", image: picture, attachments: [attachment] },
      { type: "ai", text: "Leyendo…", passing: true },
    ],
  });
  expect(readStoredConversation()).toEqual({
    id: "s1",
    messages: [{ type: "user", text: "Mira", attachments: [{ name: "foto.png", type: "image" }] }],
  });
});

test("a message stays at its place, by which a retry finds the failed question", () => {
  stubStore(5000);
  const messages = [
    { text: "Leyendo…", passing: true },
    { text: "No va", isError: true, retryFrom: 0 },
  ];
  storeConversation({ messages });
  expect(readStoredConversation().messages).toEqual(messages);
});

test("a conversation that no longer fits leaves no older one behind", () => {
  const entries = stubStore(100);
  storeConversation({ id: "s1", messages: [{ text: "Corta" }] });
  storeConversation({ id: "s1", messages: [{ text: "Larga".repeat(50) }] });
  expect([...entries]).toEqual([["currentSessionId", "s1"]]);
  entries.set("chatMessages", "{broken");
  expect(readStoredConversation().messages).toEqual([]);
});
