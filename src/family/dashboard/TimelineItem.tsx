/*
 * Draws one entry as an icon on the line and a box with title, time, text and date. The type picks
 * icon and colour, and `hueClass` on the list item sets the colour that the hue classes inside it
 * use. The sides alternate by odd and even position, so the items must be direct siblings in the
 * list with nothing between them.
 */
import { Activity, HeartPulse, type LucideIcon, Pill, Stethoscope } from "lucide-react";
import { DEVICE_LOCALE, parseServerTime } from "@/core/dates";
import { classes } from "@/ui/classes";
import { type Hue, hueClass } from "@/ui/display/hue";
import { formatClockTime } from "../care/times";
import type { CaregiverTimelineEntry } from "./api";

/**
 * The key type is `unknown` so that any `type`, even a missing one, can be looked up. Unlike a
 * plain object, a Map has no inherited keys that a server string could hit.
 */
const LOOKS = new Map<unknown, [LucideIcon, Hue]>([
  ["medication", [Pill, "green"]],
  ["triage", [Stethoscope, "blue"]],
  ["vital_sign", [HeartPulse, "rose"]],
]);

/** On a wide screen the items take turns on the two sides of the line. */
export function TimelineItem({ entry }: { entry: CaregiverTimelineEntry }) {
  // An unknown or missing type still gets a look, so new kinds of entry don't break the list.
  const [Icon, hue] = LOOKS.get(entry.type) ?? [Activity, "slate"];
  // Without a usable date the time badge is left out and the date line stays blank; the entry
  // itself still shows.
  const date = parseServerTime(entry.date);
  return (
    <li
      className={classes(
        "relative flex items-start gap-3 md:w-[calc(50%+1.25rem)] md:odd:flex-row-reverse md:even:ms-auto",
        hueClass(hue),
      )}
    >
      <span className="flex size-10 shrink-0 items-center justify-center rounded-full border border-hue-line bg-surface text-hue">
        <Icon size={18} aria-hidden />
      </span>
      <div className="min-w-0 flex-1 space-y-1 rounded-lg border border-hue-line bg-hue-soft p-3.5 wrap-break-word">
        <div className="flex flex-wrap items-start justify-between gap-x-3 gap-y-1">
          <p className="min-w-0 text-sm font-bold">
            <bdi>{entry.title}</bdi>
          </p>
          {date && (
            <bdi className="rounded-full bg-surface px-2.5 py-0.5 text-xs font-semibold">
              {formatClockTime(entry.date)}
            </bdi>
          )}
        </div>
        <p className="text-sm">
          <bdi>{entry.description}</bdi>
        </p>
        <p className="text-xs text-muted">{date?.toLocaleDateString(DEVICE_LOCALE)}</p>
      </div>
    </li>
  );
}
