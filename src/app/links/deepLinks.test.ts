import { describe, expect, test } from "vitest";
import { parseKioskCode, readDeepLink, readSeniorPage } from "./deepLinks";

const senior = (section = "", deviceCode = "") => ({ kind: "senior", section, deviceCode });

describe("addresses that open the application", () => {
  test.each([
    ["telau://mayor/Juegos?login=Ab-9_z", senior("juegos", "Ab-9_z")],
    ["TELAU://MAYOR", senior()],
    ["telau://mayor?x=1&login=K1", senior("", "K1")],
    [
      "https://app.telau.example/restablecer?token=t%201",
      { kind: "account", path: "/restablecer?token=t%201" },
    ],
    ["http://app.telau.example/restablecer?token=t", undefined],
    ["https://app.telau.example/paciente", undefined],
    ["https://app.telau.example/familia/vincular/AB12cd34/", { kind: "pairing", code: "AB12cd34" }],
    ["https://app.telau.example/familia/vincular/abc", undefined],
    ["not an address", undefined],
  ])("%s", (address, link) => {
    expect(readDeepLink(address)).toEqual(link);
  });

  test("the page for older people loses what does not belong into its values", () => {
    const query = new URLSearchParams({ seccion: "Juegos!", login: "Ab 9-z" });
    expect(readSeniorPage(query)).toEqual(senior("uegos", "Ab9-z"));
  });

  test("a pairing code may also come as a parameter", () => {
    expect(parseKioskCode("https://app.telau.example/familia?vincular=123456")).toBe("123456");
    expect(parseKioskCode("https://app.telau.example/familia")).toBeUndefined();
  });
});
