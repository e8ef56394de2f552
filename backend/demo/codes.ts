import { DEMO_IDS } from "./people";

/** The code of a kiosk, and the person it was set up for. */
export const demoKiosks: [code: string, patient: string][] = [["TABLETA-82", DEMO_IDS.father]];

/** The code that a new kiosk shows while it waits to be paired. */
export const DEMO_PAIRING_CODE = "KIOSKO24";

/** Invitations that are open from the start. */
export const demoInvites: [code: string, invite: { patient: string; relationship: string }][] = [
  ["FAMILIA", { patient: DEMO_IDS.mother, relationship: "Familiar" }],
];
