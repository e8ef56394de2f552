import { formOf } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, request } from "@/core/request";

/** Puts a report among the documents of a patient. */
export function saveReportToRecord(access: BackendAccess, id: RecordId, markdown: string, notes: string) {
  const body = formOf({
    file: new File([markdown], `Informe_consulta_${Date.now()}.md`, { type: "text/markdown" }),
    document_type: "note",
    notes,
  });
  return request(access, "/api/patients/:id/documents", { method: "POST", params: { id }, body });
}
