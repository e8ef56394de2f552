/*
 * Checks how a place form becomes a search request, how localities are remembered per province,
 * and how distances and web addresses are written. The form cases show that locality, province and
 * postal code displace one another depending on what was set last. The locality cases replace the
 * global `fetch` and count its calls; each names a different province, because remembered answers
 * outlive a single test.
 */
import { afterEach, expect, test, vi } from "vitest";
import { displayUrl, ensureScheme } from "./addresses";
import { formatDistance } from "./distance";
import { placeOf, withLocality, withPostalCode, withProvince } from "./placeForm";
import { fetchLocalities } from "./spainProvinces";

afterEach(() => vi.unstubAllGlobals());

const marbella = { province: "Málaga", locality: " Marbella ", postalCode: "" };
/**
 * The dot is dropped on the way: the second case below expects 29601.
 */
const postal = withPostalCode(marbella, "29.601");

test.each([
  ["a locality with its province", marbella, { city: "Marbella, Málaga" }],
  ["a postal code, without what it can't hold", postal, { postal_code: "29601" }],
  ["the province, when the postal code is blank", withPostalCode(marbella, " "), { province: "Málaga" }],
  ["a locality typed after the postal code", withLocality(postal, "Ronda"), { city: "Ronda, Málaga" }],
  ["a province chosen after the postal code", withProvince(postal, "Soria"), { province: "Soria" }],
  ["the postal code, when all provinces are chosen", withProvince(postal, ""), { postal_code: "29601" }],
  ["nothing, when all provinces are chosen after a locality", withProvince(marbella, ""), undefined],
])("the form asks for %s", (_what, form, place) => {
  expect(placeOf(form)).toEqual(place);
});

test.each([
  ["an answer", "Soria", () => Response.json({ localities: ["Ágreda"] }), ["Ágreda"], 1],
  ["a refusal", "Lugo", () => new Response("", { status: 500 }), [], 1],
  ["a lost connection", "León", () => Promise.reject(new TypeError()), [], 2],
  ["no province", "", () => Response.json({}), [], 0],
])(
  "localities are asked again only after a lost connection: %s",
  async (_what, province, answer, names, times) => {
    // `answer` is a function, so each call gets a new Response; the body of one can be read only
    // once.
    const fetch = vi.fn(answer);
    vi.stubGlobal("fetch", fetch);
    // The calls run one after the other, so the second meets what the first has left behind.
    expect([await fetchLocalities(province), await fetchLocalities(province)]).toEqual([names, names]);
    expect(fetch).toHaveBeenCalledTimes(times);
  },
);

test("distances and addresses are written for people", () => {
  // 0.9996 is still below 1, so it is written in metres and rounds up to 1000 m.
  expect([0, 0.42, 0.9996, 1, 12.345, undefined].map(formatDistance)).toEqual([
    "0 m",
    "420 m",
    "1000 m",
    "1.0 km",
    "12.3 km",
    "",
  ]);
  expect(displayUrl("HTTPS://WWW.sol.example/")).toBe("sol.example");
  expect(["HTTP://sol.example", "javascript:alert(1)"].map(ensureScheme)).toEqual([
    "HTTP://sol.example",
    "https://javascript:alert(1)",
  ]);
});
