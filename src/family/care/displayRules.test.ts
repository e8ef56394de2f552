import { describe, expect, test } from "vitest";
import es from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { alertCallsText, alertOutcomeText, alertTitle, isUrgentAlert } from "./alerts";
import type { FamilyAlert, FamilyPanelEntry } from "./api";
import { callDetails } from "./callLogRules";
import { alertsChip, batteryChip, checkinChip, kioskChip, kioskWarnings, routineHint } from "./personStatus";
import { formatAgo } from "./times";

const t = translateWith([es]);
const NOW = Date.parse("2026-03-10T13:00:00Z");
const ago = (seconds: number) => new Date(NOW - seconds * 1000).toISOString();
const alert = (fields: Partial<FamilyAlert>) => ({ id: 1, patient_id: "p", ...fields });
const withKiosk = (fields: object): FamilyPanelEntry => ({ patient_id: "p", has_kiosk: true, ...fields });

test.each([
  [undefined, "Sin actividad aún"],
  [ago(20), "Hace 1 min"],
  [ago(59 * 60 + 20), "Hace 59 min"],
  [ago(59 * 60 + 40), "Hace 1 h"],
  [ago(90 * 60), "Hace 2 h"],
  [ago(25 * 3600), "9 mar"],
  [ago(600).replace("Z", ""), "Hace 10 min"],
])("%s was %s", (when, text) => {
  expect(formatAgo(when, { t, locale: "es" }, NOW)).toBe(text);
});

describe("an alert", () => {
  test.each([
    [{ created_at: ago(86_340) }, true],
    [{ created_at: ago(86_400) }, false],
    [{ created_at: ago(5), handled: true }, false],
  ])("%j is urgent: %s", (fields, urgent) => {
    expect(isUrgentAlert(alert(fields), NOW)).toBe(urgent);
  });

  test.each([
    [{ kind: "fall", source: "alexa", patient_name: "Ana" }, "Ana puede haberse caído"],
    [{ source: "alexa", patient_name: "Ana" }, "Ana ha pedido ayuda por Alexa"],
    [{}, "paciente ha pulsado el botón SOS"],
  ])("%j is titled %s", (fields, title) => {
    expect(alertTitle(alert(fields), t)).toBe(title);
  });

  test.each([
    [{ handled: false, resolution: "helped" }, "Sin atender"],
    [{ resolution: "cancelled", handled_by_me: true }, "Dijo que está bien"],
    [{ resolution: "helped", handled_by_me: true }, "Ya le ayudan"],
    [{ resolution: "helped", handled_by_name: "Luis" }, "Se encarga Luis"],
    [{ handled_by_me: true, handled_by_name: "Marta" }, "Te encargas tú"],
    [{}, "Otro familiar se encarga"],
  ] as const)("%j ended as %s", (fields, outcome) => {
    expect(alertOutcomeText(alert({ handled: true, ...fields }), t)).toBe(outcome);
  });

  test("tells whom the kiosk rang, in order", () => {
    const calls = [
      { result: "busy" },
      { name: "Luis", result: "answered" },
      { name: "112", result: "emergency" },
    ];
    expect(alertCallsText(alert({ calls }), t)).toBe(
      "—: no contestó · Luis: contestó · se le ofreció llamar a emergencias",
    );
  });
});

test.each([
  [{ answered: true, duration_s: 59 }, "Recibida|59 s"],
  [{ direction: "out", answered: true, duration_s: 150, name: "Luis", number: "600" }, "Hecha|600|3 min"],
  [{ duration_s: 90, number: "600" }, "Perdida"],
  [{ direction: "out", blocked: true }, "Bloqueada por el filtro"],
])("the call %j reads %s", (call, details) => {
  expect(callDetails({ id: 1, ...call }, t).join("|")).toBe(details);
});

describe("a person's state", () => {
  test.each([
    [batteryChip, { kiosk_status: { battery: 0 } }, "danger Batería 0%"],
    [batteryChip, { kiosk_status: { battery: 20 } }, "danger Batería 20%"],
    [batteryChip, { kiosk_status: { battery: 21 } }, "neutral Batería 21%"],
    [batteryChip, { kiosk_status: { battery: 5, charging: true } }, "success Cargando · 5%"],
    [batteryChip, { kiosk_status: { battery: 50 }, has_kiosk: false }, undefined],
    [checkinChip, { daily_checkin: true, checkin_answer: "help" }, "danger Hoy: Pide ayuda"],
    [checkinChip, { daily_checkin: true, checkin_answer: "today" }, "neutral Hoy: Sin contestar"],
    [checkinChip, { daily_checkin: true, has_kiosk: false }, undefined],
    [kioskChip, {}, "warning Dispositivo sin conexión"],
    [alertsChip, { alerts_24h: 2 }, "danger 2 avisos de ayuda"],
  ])("chip %#", (rule, fields, shown) => {
    const chip = rule(withKiosk(fields), t);
    expect(chip && `${chip.tone} ${chip.text}`).toBe(shown);
  });

  test("warns only of what the kiosk has said it can't do", () => {
    expect(kioskWarnings(withKiosk({ kiosk_status: { sms: false, home: false } }))).toEqual([
      "kstat_no_home",
      "kstat_no_sms",
    ]);
  });

  test.each([
    [{ morning_check: true, usual_start: "08:15" }, /^Ya tienes el aviso/],
    [{ usual_start: "08:15" }, /hacia las 08:15/],
    [{}, /aprendiendo su rutina/],
    [{ routine_alert: false }, /^$/],
  ])("%j explains the routine as %s", (fields, hint) => {
    expect(routineHint(withKiosk(fields), t) ?? "").toMatch(hint);
  });
});
