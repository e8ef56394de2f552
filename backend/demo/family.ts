import type { KioskCallLogEntry } from "@/family/care/api";
import { DEMO_IDS } from "./people";
import type { When } from "./when";

/** Where every kiosk of the demonstration stands. */
export const DEMO_HOME = { lat: 40.4318, lng: -3.7009 };

/** Only the father has a kiosk from the start. */
export const hasDemoKiosk = (id: string) => id === DEMO_IDS.father;

export const demoKioskSettings = {
  contacts: [
    { name: "Marta (hija)", phone: "+34 600 333 444", auto_answer: true },
    { name: "Pablo (hijo)", phone: "+34 600 777 888", auto_answer: false },
  ],
  call_filter: "known",
  trusted: [{ name: "Centro de salud", phone: "+34 910 000 112" }],
  fall_detection: true,
  ring_volume: 9,
};

/** The first has no hour of its own: it was raised a few minutes ago, by day or by night. */
export const demoAlerts = [
  {
    when: undefined,
    kind: "sos",
    source: "kiosk",
    calls: [
      { name: "Marta", result: "no_answer" },
      { name: "Pablo", result: "no_answer" },
    ],
  },
  {
    when: [3, "17:45"] as When,
    kind: "fall",
    source: "kiosk",
    resolution: "cancelled",
    calls: [{ result: "cancelled" }],
  },
  {
    when: [12, "10:20"] as When,
    kind: "sos",
    source: "alexa",
    resolution: "helped",
    calls: [{ name: "Pablo", result: "helped" }],
  },
] as const;

export const demoCallLog: (Omit<KioskCallLogEntry, "id" | "started_at"> & { when: When })[] = [
  {
    when: 70,
    name: "Pablo",
    number: "+34 600 777 888",
    direction: "in",
    answered: true,
    duration_s: 412,
  },
  { when: 115, direction: "in", blocked: true },
  {
    when: [1, "13:05"],
    name: "Marta",
    number: "+34 600 333 444",
    direction: "out",
    answered: true,
    duration_s: 48,
  },
  { when: [2, "09:50", "workday"], name: "Centro de salud", number: "+34 910 000 112", direction: "in" },
];
