import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { LocalNotification } from "@/core/nativeBridge";
import { clearToken, storeToken } from "@/core/token";
import {
  buildReminderSchedule,
  cancelMedicationNotifications,
  scheduleMedicationNotifications,
} from "./medicationNotifications";
import type { Medication } from "./medications";

const medication = (id: number, ...times: string[]): Medication => ({
  id,
  medication_name: `Medicine ${id}`,
  doses: times.map((time) => ({ time: time.replace("*", ""), taken: time.endsWith("*") })),
});

describe("what is announced", () => {
  const now = new Date("2026-03-10T14:00:00");
  const announced = (medications: Medication[]) =>
    buildReminderSchedule(medications, now).map(
      ({ at, medications }) =>
        `${at.getDate()} ${at.toTimeString().slice(0, 5)} ${medications.map(({ id }) => id)}`,
    );

  test("today what is still to be taken, then every dose; medicines of one time together", () => {
    const plan = [medication(1, "08:00", "14:00", "22:00"), medication(2, "22:00*"), medication(3)];
    const slots = announced(plan);
    expect(slots.slice(0, 4)).toEqual(["10 22:00 1", "11 08:00 1", "11 14:00 1", "11 22:00 1,2"]);
    expect(slots).toHaveLength(1 + 6 * 3);
  });

  test("no more than a phone keeps", () => {
    const hourly = Array.from({ length: 12 }, (_, hour) => `${String(hour + 2).padStart(2, "0")}:00`);
    const slots = announced([medication(1, ...hourly)]);
    expect([slots.length, slots[0], slots.at(-1)]).toEqual([60, "11 02:00 1", "15 13:00 1"]);
  });
});

describe("the phone's notifications", () => {
  let planned: LocalNotification[];
  const pause = (milliseconds = 1) => new Promise((resolve) => setTimeout(resolve, milliseconds));
  const slowly = async <T>(answer: () => T) => {
    await pause();
    return answer();
  };

  const tokenOf = (sub: string) => `x.${btoa(JSON.stringify({ sub }))}.x`;
  const plan = (time: string, enabled = true) =>
    scheduleMedicationNotifications([medication(1, time)], {
      enabled,
      title: "Title",
      body: (time) => `Dose of ${time}`,
      channelName: "Channel",
    });
  const times = () => new Set(planned.map(({ extra }) => extra?.time));

  beforeEach(async () => {
    planned = [{ id: 5, title: "", body: "Somebody else's", at: new Date(), channelId: "" }];
    const localNotifications = {
      checkPermission: () => slowly(() => "granted"),
      createChannel: () => slowly(() => {}),
      pending: () => slowly(() => planned.map(({ id }) => ({ id }))),
      schedule: (more: LocalNotification[]) => slowly(() => void planned.push(...more)),
      cancel: (gone: { id: number }[]) =>
        slowly(() => {
          planned = planned.filter(({ id }) => !gone.some((one) => one.id === id));
        }),
    };
    const secureToken = { set: async () => {}, remove: async () => {} };
    vi.stubGlobal("window", { telauNativeBridge: { localNotifications, secureToken } });
    await storeToken(tokenOf("ana"));
  });
  afterEach(() => vi.unstubAllGlobals());

  test("a newer plan replaces an older one, however their runs overlap", async () => {
    expect(await Promise.all([plan("08:00"), plan("09:00"), plan("10:00")])).toEqual([
      "off",
      "off",
      expect.any(Number),
    ]);
    expect(times()).toEqual(new Set([undefined, "10:00"]));
    await plan("10:00", false);
    expect(planned).toHaveLength(1);
  });

  test("an iPhone, which has no channels, gets them as well", async () => {
    const bridge = window.telauNativeBridge!;
    bridge.platform = "ios";
    bridge.localNotifications.createChannel = () => Promise.reject(new Error("Not available on iOS"));
    expect(await plan("08:00")).toBeGreaterThan(0);
  });

  test("none is left after a sign-out, however far the planning has come", async () => {
    for (let moment = 0; moment < 10; moment++) {
      await storeToken(tokenOf("ana"));
      const planning = plan("08:00");
      await pause(moment);
      void clearToken();
      await Promise.all([planning, cancelMedicationNotifications(), plan("09:00")]);
      expect(planned).toHaveLength(1);
    }
  });
});
