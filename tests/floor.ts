import compat from "@mdn/browser-compat-data" with { type: "json" };
import type { Identifier } from "@mdn/browser-compat-data/types";
import type { BrowserContext } from "@playwright/test";
import { floor } from "../scripts/floor.mjs";

/** Takes from the pages' browser what the oldest browsers of the floor don't have yet: whoever calls it fails. */
export function dropNewerFeatures(device: BrowserContext) {
  return device.addInitScript((features) => {
    for (const [name, ...owners] of features) {
      const owner = owners.reduce((within, next) => Reflect.get(Object(within), next), window as unknown);
      if (owner instanceof Object) Reflect.deleteProperty(owner, name);
    }
    // Before version 119, Chrome asks only where the event's `returnValue` was set.
    BeforeUnloadEvent.prototype.preventDefault = () => {};
  }, newerFeatures);
}

/** What the tests themselves ask for in the page. */
const KEPT = ["checkVisibility", "currentCSSZoom"];

/** Each with what holds it, from the outside in: `["canParse", "URL"]`, `["at", "Array", "prototype"]`. */
const newerFeatures: [name: string, ...owners: string[]][] = [
  ...newerIn(compat.api).map(([name, owner]): [string, ...string[]] => {
    if (!owner || owner === "Window") return [name];
    return name.endsWith("_static") ? [name.replace("_static", ""), owner] : [name, owner, "prototype"];
  }),
  // These don't tell which are static; no name is used for both.
  ...newerIn(compat.javascript.builtins!).flatMap(([name, owner]): [string, ...string[]][] =>
    owner
      ? [
          [name, owner],
          [name, owner, "prototype"],
        ]
      : [[name]],
  ),
];

function newerIn(features: Identifier): [name: string, owner?: string][] {
  return partsOf(features).flatMap(([name, feature]): [string, string?][] => {
    if (isNewer(feature)) return [[name]];
    return partsOf(feature).flatMap(([member, part]) =>
      isNewer(part) && !KEPT.includes(member) ? [[member, name]] : [],
    );
  });
}

function partsOf(feature: Identifier) {
  return Object.entries(feature) as [string, Identifier][];
}

/** Some browser of the floor got it only in a later version. What a browser never got is the code's to ask for. */
function isNewer({ __compat }: Identifier): boolean {
  return Object.entries(floor).some(([browser, version]) => {
    const releases = [__compat?.support[browser as keyof typeof floor] ?? []]
      .flat()
      .filter(({ flags, prefix, alternative_name }) => !flags && !prefix && !alternative_name)
      .flatMap(({ version_added: from, version_removed: to }) =>
        from && from !== "preview" ? { from: from.replace("≤", ""), to } : [],
      );
    const standsAtFloor = releases.some(
      ({ from, to }) => !isLater(from, version) && (!to || isLater(to, version)),
    );
    return releases.length > 0 && !standsAtFloor;
  });
}

function isLater(version: string, than: string): boolean {
  return version.localeCompare(than, "en", { numeric: true }) > 0;
}
