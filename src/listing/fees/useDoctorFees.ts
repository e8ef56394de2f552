import type { RecordId } from "@/core/ids";
import { type BackendAccess, isRefusal, requestJson } from "@/core/request";
import { useLoad } from "@/session/useLoad";
import type { DoctorFee } from "./fees";

/** Kept while the page lives: a patient goes back and forth between a doctor's pages. */
const feeCache = new Map<string, DoctorFee[]>();

/** A refusal is remembered as "no fees"; a lost connection is not, so that the next panel asks again. */
export async function loadFees(access: BackendAccess, id: string): Promise<DoctorFee[]> {
  try {
    const answer = await requestJson<DoctorFee[]>(access, "/api/doctors/:id/fees", { params: { id } });
    feeCache.set(id, Array.isArray(answer) ? answer.filter((fee) => fee?.price !== undefined) : []);
  } catch (error) {
    if (isRefusal(error)) feeCache.set(id, []);
  }
  return feeCache.get(id) ?? [];
}

/** A doctor's fees, or nothing while they are unknown. */
export function useDoctorFees(apiUrl: string, doctorId: RecordId | undefined): DoctorFee[] | undefined {
  const id = String(doctorId ?? "");
  const cached = feeCache.get(id);
  const fees = useLoad(id && !cached ? { apiUrl, authHeaders: {} } : undefined, loadFees, id);
  return cached ?? (fees.status === "ready" ? fees.data : undefined);
}
