import { type BackendAccess, listOf, PUBLIC_ACCESS, request, requestJson } from "@/core/request";
import type { FamilyProfile } from "@/session/activeProfile";

/** A person the account may act for, as the chooser shows them. */
export interface ListedProfile extends FamilyProfile {
  photo_url?: string;
  /** Doses that this person still has to take today. */
  pending_medications?: number;
}

export async function listProfiles(access: BackendAccess) {
  const answer = await requestJson<{ profiles?: ListedProfile[] } | undefined>(access, "/api/auth/profiles");
  return listOf(answer?.profiles);
}

/** The account stops looking after this person, whose own account and data stay. */
export const removeProfile = (access: BackendAccess, userId: ListedProfile["user_id"]) =>
  request(access, "/api/auth/profiles/:userId", { method: "DELETE", params: { userId } });

interface RelativeAccount {
  username: string;
  password: string;
}

/** Sent without a session: nobody is signed in by it or out. */
export const registerRelative = ({ apiUrl }: BackendAccess, account: RelativeAccount) =>
  request({ ...PUBLIC_ACCESS, apiUrl }, "/api/auth/register", {
    method: "POST",
    json: { ...account, role: "patient" },
  });

/** The relative's own password proves that the account may look after them. */
export const linkProfile = (access: BackendAccess, link: RelativeAccount & { relationship: string }) =>
  request(access, "/api/auth/profiles/link", { method: "POST", json: link });
