import { formatDocDate, parseServerTime } from "@/core/dates";

/** A moment as the back office lists it, read as it comes; "" for one that can't be read. */
export const momentText = (moment: string | undefined, locale: string) =>
  formatDocDate(moment, locale, { dateStyle: "medium", timeStyle: "short" });

/** The same for a time that is in UTC when it names no zone. */
export const serverMomentText = (moment: string | undefined, locale: string) =>
  momentText(parseServerTime(moment)?.toISOString(), locale);

/** The address is somebody else's text: it must not add recipients or a body to the message. */
export const mailLink = (email: string) => `mailto:${encodeURIComponent(email).replace("%40", "@")}`;
