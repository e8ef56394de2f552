import type { BackendAccess } from "@/core/request";
import { isRefusal, listOf, requestJson, requestList } from "@/core/request";
import type { ClinicalDocument, PatientRecord } from "./patientRecord";

/** The record, with the documents that it lacks asked for by themselves. */
export async function loadPatientRecord(access: BackendAccess, patientId: string): Promise<PatientRecord> {
  const params = { id: patientId };
  const answer = await requestJson<Partial<PatientRecord>>(access, "/api/doctor/patients/:id", { params });
  const record = { ...answer, profile: answer.profile ?? {}, medications: listOf(answer.medications) };
  const documents = listOf(answer.documents);
  if (documents.length > 0) return { ...record, documents };
  try {
    const listed = await requestList<ClinicalDocument>(access, "/api/patients/:id/documents", { params });
    return { ...record, documents: listed };
  } catch (error) {
    // A refusal leaves the rest of the record good. An unreachable backend casts doubt on all of it.
    if (!isRefusal(error)) throw error;
    return { ...record, documents: [], documentsUnknown: true };
  }
}
