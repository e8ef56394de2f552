import type { KioskDevice, PairingCode } from "@/family/kiosk/api";
import { type Api, type Ask, accountOf, bodyOf, patientOf, refuse, type Wire } from "../api";
import { MINUTE } from "../clock";
import { DEMO_PAIRING_CODE } from "../demo/codes";
import { demoKioskSettings, hasDemoKiosk } from "../demo/family";
import { daysAgoAt } from "../demo/when";
import { kept } from "../kept";
import type { Person } from "../people";
import type { Services } from "../services";
import { caredFor } from "./care";

/** There is no tablet, so this backend plays it: it "types" a new code after this long. */
const TYPING_MS = 7000;

interface Kiosks {
  devices: { id: number; device_name: string; created_at: string }[];
  /** When the code that was handed out last gets used. */
  codeUsedAt?: number;
  settings: unknown;
}

const kiosksOf = kept(({ ids, clock }, person: Person): Kiosks => {
  if (!hasDemoKiosk(person.id)) return { devices: [], settings: null };
  const tablet = { id: ids.next(), device_name: "Tableta del salón", created_at: daysAgoAt(clock, 94) };
  return { devices: [tablet], settings: structuredClone(demoKioskSettings) };
});

/** The codes that new kiosks show. */
export const pairRequests = kept(() => new Set([DEMO_PAIRING_CODE]));

function link(services: Services, person: Person) {
  const device = { id: services.ids.next(), device_name: "Kiosko TELAU", created_at: services.clock.stamp() };
  kiosksOf(services, person).devices.push(device);
}

function devicesOf(services: Services, person: Person) {
  const kiosks = kiosksOf(services, person);
  if (kiosks.codeUsedAt && kiosks.codeUsedAt <= services.clock.now().getTime()) {
    kiosks.codeUsedAt = undefined;
    link(services, person);
  }
  return kiosks.devices;
}

export const hasKiosk = (services: Services, person: Person) => devicesOf(services, person).length > 0;

/** The battery runs down through the day, and charges at night. */
export function batteryOf({ clock }: Services) {
  const hour = Number(clock.timeOf().slice(0, 2));
  return hour < 8 ? { battery: 52 + 6 * hour, charging: true } : { battery: 124 - 3 * hour, charging: false };
}

function redeem(c: Ask, code = "") {
  if (!pairRequests(c.var).delete(code.toUpperCase())) {
    refuse(404, "Este código ya no es válido. Pide uno nuevo en el dispositivo.");
  }
}

export function kioskRoutes(api: Api) {
  api.get("/api/devices", (c) =>
    c.json(
      devicesOf(c.var, patientOf(c)).map((device) => ({
        ...device,
        last_seen_at: c.var.clock.stamp(),
      })) satisfies Wire<KioskDevice[]>,
    ),
  );
  api.post("/api/devices/pairing-code", (c) => {
    kiosksOf(c.var, patientOf(c)).codeUsedAt = c.var.clock.now().getTime() + TYPING_MS;
    const code = String(Number.parseInt(c.var.ids.key().slice(0, 8), 16) % 1e6).padStart(6, "0");
    return c.json({ code, expires_in: (10 * MINUTE) / 1000 } satisfies Wire<PairingCode>, 201);
  });
  api.delete("/api/devices/:id", (c) => {
    const devices = devicesOf(c.var, patientOf(c));
    const place = devices.findIndex(({ id }) => String(id) === c.req.param("id"));
    if (place < 0) refuse(404, "Este dispositivo ya no está vinculado.");
    devices.splice(place, 1);
    return c.json({ ok: true });
  });

  api.post("/api/devices/pair-requests/approve", async (c) => {
    const person = patientOf(c);
    redeem(c, (await bodyOf(c, { code: "string" })).code);
    link(c.var, person);
    return c.json({ patient_name: person.fullName });
  });
  api.post("/api/devices/pair-requests/approve-new", async (c) => {
    const account = accountOf(c, "patient");
    const sent = await bodyOf(c, { code: "string", full_name: "string", relationship: "string" });
    const { code, full_name = "", relationship = "Familiar" } = sent;
    if (full_name.trim().length < 2) refuse(422, "Escribe su nombre.");
    redeem(c, code);
    const email = `${c.var.ids.key()}@kiosko.invalid`;
    const person = c.var.people.add({ email, fullName: full_name.trim(), role: "patient" });
    account.relatives = [...account.relatives, { id: person.id, relationship }];
    link(c.var, person);
    return c.json({ patient_name: person.fullName }, 201);
  });

  api.get("/api/family/kiosk-settings/:patient", (c) =>
    c.json({ data: kiosksOf(c.var, caredFor(c)).settings }),
  );
  api.put("/api/family/kiosk-settings/:patient", async (c) => {
    const kiosks = kiosksOf(c.var, caredFor(c));
    const { data } = await bodyOf(c, { data: "any" });
    if (typeof data !== "object" || Array.isArray(data)) refuse(422, "Los ajustes no son válidos.");
    kiosks.settings = data;
    return c.json({ ok: true });
  });
}
