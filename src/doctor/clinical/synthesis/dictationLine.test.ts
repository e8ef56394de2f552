import { expect, test } from "vitest";
import { dictationAddress } from "./dictationLine";

test.each([
  ["https://telau.example/api", "fr", "wss://telau.example/api/transcribe/stream?language=es"],
  ["http://localhost:8000/v2", "en-GB", "ws://localhost:8000/v2/api/transcribe/stream?language=en"],
])("dictation at %s in %s", (apiUrl, language, address) => {
  expect(dictationAddress(apiUrl, language)).toBe(address);
});
