/** So many seconds as a clock shows them: a recording, a call, the time that is left. */
const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, "0");

/** "01:15". */
export const formatRecordingClock = (seconds: number) =>
  `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** "1:15"; "0:00" for a length that the browser doesn't know. */
export const formatPlayerClock = (seconds: number) =>
  Number.isFinite(seconds) && seconds > 0 ? formatRecordingClock(seconds).replace(/^0/, "") : "0:00";

/** "01:02:03". */
export const formatRecordingTime = (seconds: number) =>
  `${twoDigits(seconds / 3600)}:${formatRecordingClock(seconds % 3600)}`;
