import type { RecordId } from "@/core/ids";
import { accessWith, type BackendAccess, isRefusal, RequestError, requestJson } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";
import { type MediaType, uploadProfileFile } from "../fields/uploads";
import type { PracticeListing } from "../practice";
import { savePractice } from "../practiceListing/api";

/** The account that was just made. Its token serves what follows the registration and is stored nowhere. */
interface NewAccount {
  token?: string;
  userId?: RecordId;
}

export interface Upload {
  mediaType: MediaType;
  file: File;
  /** Names a document that the verification needs: no screen can send one later. */
  document?: TextKey;
  /** How a failure begins in the console. */
  warnings: { refused: string; lost: string };
}

export interface Registered {
  account: NewAccount;
  /** The documents that did not arrive. */
  missing: Upload[];
}

interface Registration {
  path: "/api/doctor-profile/register" | "/api/doctor-profile/register/free";
  json: object;
  practice?: PracticeListing;
  uploads: Upload[];
}

interface RegisterAnswer {
  access_token?: string;
  user_id?: RecordId;
  id?: RecordId;
}

/** Makes the account, then stores what belongs to it. Only the first request can make it fail. */
export async function register(
  { apiUrl }: BackendAccess,
  { path, json, practice, uploads }: Registration,
): Promise<Registered> {
  const nobody = accessWith(undefined, apiUrl);
  const answer = await requestJson<RegisterAnswer | undefined>(nobody, path, { method: "POST", json });
  if (!answer) throw new RequestError(200);
  const account = { token: answer.access_token, userId: answer.user_id ?? answer.id };
  if (practice && account.token) {
    await savePractice(accessWith(account.token, apiUrl), practice).catch((error) =>
      console.warn("No se pudo guardar la ficha de Google:", error),
    );
  }
  return sendUploads(nobody, account, uploads);
}

/** One after another, each whatever became of the one before. */
export async function sendUploads(
  { apiUrl }: BackendAccess,
  account: NewAccount,
  uploads: Upload[],
): Promise<Registered> {
  const missing: Upload[] = [];
  for (const upload of uploads) {
    const { mediaType, file, warnings } = upload;
    try {
      await uploadProfileFile(accessWith(account.token, apiUrl), file, mediaType, account.userId);
    } catch (error) {
      if (isRefusal(error)) console.warn(warnings.refused, mediaType, error.status);
      else console.warn(warnings.lost, mediaType, error);
      if (upload.document) missing.push(upload);
    }
  }
  return { account, missing };
}
