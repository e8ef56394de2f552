/**
 * The oldest browsers that TELAU runs in: those that its styles can still be drawn by. Chrome's version is also
 * that of Android's WebView, and Safari's that of iOS.
 */
export const floor = { chrome: "111", safari: "16.4", firefox: "128" };

/** The same, as the build is told. */
export const buildTarget = [
  ...Object.entries(floor).map(([browser, version]) => browser + version),
  `ios${floor.safari}`,
];
