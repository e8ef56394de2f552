import { type BackendAccess, request } from "@/core/request";
import { accessFor } from "../care/api";
import { patientNameIn } from "../invitations";

export interface NewPerson {
  full_name: string;
  relationship: string | null;
}

/** Somebody who is looked after already, somebody new, or the own account. */
export type KioskUser = { patientId: string } | NewPerson | "self";

/** Binds the kiosk that shows the code, and answers whose it is now. */
export async function approveKiosk(access: BackendAccess, code: string, user: KioskUser): Promise<string> {
  if (user !== "self" && "full_name" in user) {
    const json = { code, ...user };
    return patientNameIn(
      await request(access, "/api/devices/pair-requests/approve-new", { method: "POST", json }),
    );
  }
  const asking = user === "self" ? access : accessFor(access, user.patientId);
  return patientNameIn(
    await request(asking, "/api/devices/pair-requests/approve", { method: "POST", json: { code } }),
  );
}
