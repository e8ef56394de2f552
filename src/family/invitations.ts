import { type BackendAccess, request } from "@/core/request";

/** Answers the name of the person who is looked after from now on. */
export const acceptInvite = async (access: BackendAccess, code: string) =>
  patientNameIn(await request(access, "/api/family/invites/accept", { method: "POST", json: { code } }));

/** Whom a successful answer names. It stays a success when it can't be read. */
export async function patientNameIn(answer: Response): Promise<string> {
  const named: { patient_name?: string } | null = await answer.json().catch(() => null);
  return named?.patient_name ?? "";
}
