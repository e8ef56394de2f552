import { buildBackend, buildSite, siteWithAllFeatures } from "../scripts/build.mjs";

/** Brings what the tests open up to date, so that a single test can be run by itself. */
export default async function build() {
  await buildSite();
  await buildBackend();
  await buildSite(siteWithAllFeatures, "true");
}
