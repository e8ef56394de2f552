import type { VerificationRecord } from "@/backoffice/verification/record";
import { type Api, accountOf, bodyOf, refuse, type Wire } from "../api";
import { demoImportedFile } from "../demo/backoffice";
import { DEMO_IDS } from "../demo/people";
import { daysAgoAt } from "../demo/when";
import { profileOf, setVerification } from "../doctor/profile/profiles";
import { kept } from "../kept";
import type { Person } from "../people";
import type { Services } from "../services";
import { oneOf } from "../shapes";
import { requireStaff } from "./staff";

/** A file from an older register, without an account. Its id is also that of a doctor's: each source counts by itself. */
const importedFileOf = kept((services): VerificationRecord & { created_at: string } => {
  const twin = services.people.byId(DEMO_IDS.pending);
  const id = twin ? profileOf(services, twin).id : 1;
  return { ...demoImportedFile, id, source: "imported", created_at: daysAgoAt(services.clock, 9) };
});

const doctorsOf = ({ people }: Services) => people.all.filter(({ role }) => role === "doctor");
const fileOf = (services: Services, doctor: Person) => ({ ...profileOf(services, doctor), source: "doctor" });

export function verificationRoutes(api: Api) {
  api.get("/api/doctor-verification/doctors", (c) => {
    const account = accountOf(c, "verifier", "admin", "doctor");
    if (account.role === "doctor") return c.json([fileOf(c.var, account)]);
    const files = [...doctorsOf(c.var).map((doctor) => fileOf(c.var, doctor)), importedFileOf(c.var)];
    const waits = ({ verification_status }: VerificationRecord) => Number(verification_status === "pending");
    files.sort((one, other) => waits(other) - waits(one) || other.created_at.localeCompare(one.created_at));
    const all = c.req.query("include_all") === "true";
    return c.json(files.filter((file) => all || waits(file)) satisfies Wire<VerificationRecord[]>);
  });

  api.patch("/api/doctor-verification/doctors/:id/status", async (c) => {
    requireStaff(c);
    const body = await bodyOf(c, {
      verification_status: oneOf("verified", "rejected", "pending"),
      verification_notes: "string",
    });
    const status = body.verification_status ?? refuse(422, "Falta el estado.");
    const isAsked = ({ id, source }: VerificationRecord) =>
      String(id) === c.req.param("id") && source === (c.req.query("source") ?? "doctor");
    const doctor = doctorsOf(c.var).find((doctor) => isAsked(fileOf(c.var, doctor)));
    if (doctor) setVerification(c.var, doctor, status);
    else if (isAsked(importedFileOf(c.var))) importedFileOf(c.var).verification_status = status;
    else refuse(404, "Este expediente no existe.");
    return c.json(body);
  });
}
