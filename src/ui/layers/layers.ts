/** What lies above what. Small numbers inside one screen or page (a sticky header, a menu) are its own matter. */
export const LAYER = {
  /** The top bar and the tab bar. */
  bar: 40,
  /** Floats beside the bars: the pill of the relative acted for, the on-call dock. */
  floating: 50,
  /** Unfolds from a bar: the doctor's alerts. */
  barPanel: 1290,
  conversationCall: 1300,
  onboarding: 1380,
  page: 1400,
  /** A page that is opened from a page. */
  innerPage: 1450,
  /** Above whatever an address opens by itself: nothing of the portal is used before accepting. */
  termsGate: 1490,
  /** A page above all of these: a legal text, a place's detail. */
  topPage: 1500,
  /** The video room of an urgent consult or a family call. */
  callRoom: 1550,
  update: 1600,
  dialog: 1700,
  /** A call that rings, and has to be answered whatever is open. */
  incomingCall: 1750,
  toast: 1800,
  versionBanner: 9999,
  alarm: 10_000,
  /** A dose that could not be marked is told while the alarm rings again. */
  toastOverAlarm: 10_100,
} as const;
