import { isNativeApp, nativeBridge } from "@/core/native";
import type { NativeBridge } from "@/core/nativeBridge";
import { getToken, isSignedInAs } from "@/core/token";
import { doseMinutes, dosesOf, pendingDoses } from "./doses";
import type { Medication } from "./medications";

const CHANNEL = "med-reminders";
const HORIZON_DAYS = 7;
/** A phone keeps a limited number of planned notifications, and other kinds need some too. */
const MAXIMUM = 60;
const FIRST_ID = 710000;
const ID_BLOCK = 10000;
const SHORTEST_NOTICE_MS = 30_000;

/** The medicines to take at one instant. */
interface ReminderSlot {
  at: Date;
  time: string;
  medications: Medication[];
}

/** What there is to take during the next days: the doses left today, then every dose of each day. */
export function buildReminderSchedule(medications: Medication[], now = new Date()): ReminderSlot[] {
  const slots = new Map<number, ReminderSlot>();
  for (let day = 0; day < HORIZON_DAYS; day++) {
    for (const medication of medications) {
      for (const { time } of day === 0 ? pendingDoses(medication) : dosesOf(medication)) {
        const minutes = doseMinutes(time);
        if (!time || minutes === undefined) continue;
        const at = new Date(now.getFullYear(), now.getMonth(), now.getDate() + day, 0, minutes);
        if (at.getTime() <= now.getTime() + SHORTEST_NOTICE_MS) continue;
        const slot = slots.get(at.getTime()) ?? { at, time, medications: [] };
        slots.set(at.getTime(), slot);
        if (!slot.medications.includes(medication)) slot.medications.push(medication);
      }
    }
  }
  return [...slots.values()].sort((one, other) => one.at.getTime() - other.at.getTime()).slice(0, MAXIMUM);
}

interface ReminderOptions {
  enabled: boolean;
  title: string;
  body: (time: string) => string;
  channelName: string;
}

/**
 * Replaces the phone's reminders by those of this plan; `enabled: false` only takes them away.
 * Answers how many were planned, or why there are none.
 */
export async function scheduleMedicationNotifications(
  medications: Medication[],
  { enabled, title, body, channelName }: ReminderOptions,
): Promise<"web" | "off" | "denied" | number> {
  if (!isNativeApp()) return "web";
  const token = getToken();
  return inTurn(async (isNewest) => {
    const isWanted = () => isNewest() && token !== undefined && isSignedInAs(token);
    try {
      if (!isWanted()) return "off";
      const { localNotifications, platform } = await nativeBridge();
      const slots = enabled ? buildReminderSchedule(medications) : [];
      if (slots.length === 0) {
        await cancelPlanned(localNotifications);
        return "off";
      }
      let permission = await localNotifications.checkPermission();
      if (permission !== "granted" && permission !== "denied") {
        permission = await localNotifications.requestPermission();
      }
      if (permission !== "granted") {
        await cancelPlanned(localNotifications);
        return "denied";
      }
      // An iPhone has no channels and refuses to make one.
      if (platform !== "ios") {
        await localNotifications.createChannel({
          id: CHANNEL,
          name: channelName,
          importance: 5,
          visibility: 1,
          vibration: true,
        });
      }
      await cancelPlanned(localNotifications);
      if (!isWanted()) return "off";
      await localNotifications.schedule(
        slots.map((slot, index) => ({
          id: FIRST_ID + index,
          title,
          body: body(slot.time),
          channelId: CHANNEL,
          at: slot.at,
          extra: {
            kind: "med",
            medication_id: slot.medications[0]?.id,
            medication_ids: slot.medications.map(({ id }) => id),
            time: slot.time,
          },
        })),
      );
      return slots.length;
    } catch {
      return "off";
    }
  });
}

/** For the sign-out. A plan that is being handed to the phone at that moment does not get there any more. */
export async function cancelMedicationNotifications(): Promise<void> {
  if (!isNativeApp()) return;
  await inTurn(async () => {
    try {
      await cancelPlanned((await nativeBridge()).localNotifications);
    } catch {
      // Without the phone's service there is nothing planned either.
    }
  });
}

async function cancelPlanned(notifications: NativeBridge["localNotifications"]): Promise<void> {
  const ours = (await notifications.pending()).filter(({ id }) => id >= FIRST_ID && id < FIRST_ID + ID_BLOCK);
  if (ours.length) await notifications.cancel(ours);
}

let newest = 0;
let before: Promise<unknown> = Promise.resolve();

/** The phone is told one thing at a time. A run that has been overtaken learns it from `isNewest`. */
function inTurn<T>(run: (isNewest: () => boolean) => Promise<T>): Promise<T> {
  const number = ++newest;
  const result = before.then(() => run(() => number === newest));
  before = result;
  return result;
}
