import { DEMO_IDS } from "./people";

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

export const demoAlerts = [
  {
    minutesAgo: 6,
    kind: "sos",
    source: "kiosk",
    calls: [
      { name: "Marta", result: "no_answer" },
      { name: "Pablo", result: "no_answer" },
    ],
  },
  {
    minutesAgo: 4_420,
    kind: "fall",
    source: "kiosk",
    resolution: "cancelled",
    calls: [{ result: "cancelled" }],
  },
  {
    minutesAgo: 17_100,
    kind: "sos",
    source: "alexa",
    resolution: "helped",
    calls: [{ name: "Pablo", result: "helped" }],
  },
] as const;

export const demoCallLog = [
  {
    minutesAgo: 95,
    name: "Pablo",
    number: "+34 600 777 888",
    direction: "in",
    answered: true,
    duration_s: 412,
  },
  { minutesAgo: 310, direction: "in", blocked: true },
  {
    minutesAgo: 1_500,
    name: "Marta",
    number: "+34 600 333 444",
    direction: "out",
    answered: true,
    duration_s: 48,
  },
  { minutesAgo: 2_950, name: "Centro de salud", number: "+34 910 000 112", direction: "in" },
];
