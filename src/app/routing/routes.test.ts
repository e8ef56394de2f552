import { describe, expect, test } from "vitest";
import { type Decision, decideRoute, doctorSlugOf, needsSession, type RouteInput } from "./routes";

const visitor: Omit<RouteInput, "path"> = {
  signedIn: false,
  profileChosen: false,
  role: "patient",
  familyFlavour: false,
  seniorMode: false,
  doctorSelected: false,
  isEnabled: () => false,
};
const choosing = { ...visitor, signedIn: true };
const patient = { ...choosing, profileChosen: true };
const doctor = { ...patient, role: "doctor" as const };
const verifier = { ...patient, role: "verifier" as const };
const family = { ...visitor, familyFlavour: true };

const toLogin = { redirect: "/login", push: true };

const cases: [string, Omit<RouteInput, "path">, string, Decision][] = [
  ["a visitor signs in first", visitor, "/paciente/citas", toLogin as Decision],
  ["a visitor on an unknown address too", visitor, "/nada", toLogin as Decision],
  ["a visitor on the first page", visitor, "/", toLogin as Decision],
  ["a visitor reads a doctor's page", visitor, "/dr/ana-ruiz", { screen: "PublicDoctorPage" }],
  ["a visitor opens an e-mail's link", visitor, "/verificar", { screen: "AccountLinkPage" }],
  ["a visitor's link is no verification portal", visitor, "/verificacion/7", toLogin as Decision],
  ["a patient chooses a profile before anything", choosing, "/dr/ana", { screen: "FamilyProfilePicker" }],
  [
    "a doctor after the public pages",
    { ...choosing, role: "doctor" },
    "/dr/ana",
    { screen: "PublicDoctorPage" },
  ],
  [
    "a doctor before the workspace",
    { ...choosing, role: "doctor" },
    "/medico",
    { screen: "FamilyProfilePicker" },
  ],
  ["a patient at home", patient, "/paciente", { screen: "PatientHome" }],
  ["an older patient at home", { ...patient, seniorMode: true }, "/paciente", { screen: "SeniorHome" }],
  ["the sign-in page when signed in", doctor, "/login", { redirect: "/medico", push: true }],
  ["the first page of a verifier", verifier, "/", { redirect: "/verificador", push: true }],
  ["an old address of the chat", patient, "/paciente/asistente", { redirect: "/paciente/chat" }],
  ["an address that matches nothing", patient, "/paciente/nada", { redirect: "/paciente" }],
  ["a word every object knows", patient, "constructor", { redirect: "/paciente" }],
  ["booking without a doctor", patient, "/paciente/reservar", { redirect: "/paciente/especialistas" }],
  ["a framed page", patient, "/cuidador", { screen: "CaregiverDashboard" }],
  [
    "the workspace's old addresses",
    doctor,
    "/medico/horarios",
    {
      redirect: "/medico",
      state: { doctorScreen: "schedule", followupPatient: undefined },
    },
  ],
  ["a doctor's page for a patient", patient, "/doctor/profile", toLogin as Decision],
  ["a feature that is off", visitor, "/search", { screen: "ComingSoon" }],
  ["a feature that is on", { ...doctor, isEnabled: () => true }, "/notifications", { feature: "alerts" }],
  [
    "doctors' alerts for a patient",
    { ...patient, isEnabled: () => true },
    "/notifications",
    {
      redirect: "/paciente",
    },
  ],
  ["the family app without a session", family, "/cuidador", { redirect: "/login" }],
  [
    "the family app never asks for a profile",
    { ...family, signedIn: true },
    "/familia/x",
    {
      screen: "FamiliaApp",
    },
  ],
  [
    "the family app and everything else",
    { ...family, signedIn: true },
    "/paciente",
    { redirect: "/familia" },
  ],
  ["a password reset in the family app", family, "/restablecer", { screen: "AccountLinkPage" }],
];

describe("the screen of an address", () => {
  test.each(cases)("%s", (_, input, path, decision) => {
    expect(decideRoute({ ...input, path })).toEqual(decision);
  });

  test.each([
    [
      false,
      ["/verificar", "/restablecer", "/dr/ana", "/registro/medico/gratis", "/legal/terminos", "/search"],
    ],
    [true, ["/", "/paciente", "/cuidador", "/medico/horarios", "/verificador"]],
  ])("a visitor would be led away: %s", (needed, paths) => {
    expect(paths.filter((path) => needsSession(path, false) !== needed)).toEqual([]);
  });

  test("a follow-up link names its patient", () => {
    expect(decideRoute({ ...doctor, path: "/medico/seguimiento", search: "?paciente=42" })).toEqual({
      redirect: "/medico",
      state: { doctorScreen: "followup", followupPatient: "42" },
    });
  });

  test("a badly encoded doctor's name is taken as written", () => {
    expect(doctorSlugOf("/dr/ana%20ruiz/x")).toBe("ana ruiz");
    expect(doctorSlugOf("/dr/%E0%A4%A")).toBe("%E0%A4%A");
  });
});
