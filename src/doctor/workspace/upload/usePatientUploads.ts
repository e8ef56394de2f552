import { notify } from "@/core/notify";
import { type BackendAccess, ownAccess, type RequestError } from "@/core/request";
import { type DocumentUploadResult, unreadFiles, uploadDocuments } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { failureText } from "@/session/failureText";
import { useAction } from "@/session/useAction";
import type { DoctorPatient } from "../api";

const REASONS = {
  otherwise: "doctordashboard_error_al_subir_los_estudios",
  unreachable: "server_connection_error",
  // An answer that could not be read.
  statuses: { 200: "doctordashboard_error_desconocido" },
} as const;

/**
 * Adds documents to the selected patient's record. An upload goes on when the doctor turns to somebody else: it
 * still lands in the record that it was meant for, and a failure then says whose it was.
 */
export function usePatientUploads(
  access: BackendAccess,
  selected: DoctorPatient | undefined,
  reload: () => void,
) {
  const { t, language } = useI18n();
  const send = (access: BackendAccess, files: File[]) =>
    uploadDocuments(access, files, { patientId: String(selected?.user_id), language });
  /** Where nothing was read, neither the record nor the copilot knows of it. */
  function tellUnread(read?: DocumentUploadResult) {
    const names = unreadFiles(read);
    if (names.length > 0) notify(`${names.join(", ")}: ${t("text_extraction_failed")}`, "error");
  }
  const options = {
    subject: selected?.user_id,
    about: selected?.full_name || t("default_patient_name"),
    repeat: "parallel" as const,
    failure: (error: RequestError) =>
      t("doctordashboard_upload_error", { message: failureText(error, t, REASONS) }),
    onDone: reload,
    deliver: tellUnread,
  };
  const studies = useAction(ownAccess(access), send, options);
  const attachments = useAction(
    ownAccess(access),
    async (access: BackendAccess, files: File[], onRead: (read: DocumentUploadResult) => void) => {
      const read = await send(access, files);
      if (!read?.unreadable) onRead(read);
      return read;
    },
    options,
  );

  return {
    /** For a question to the copilot. Answers what was read, or nothing after telling the doctor that it failed. */
    async upload(files: File[]) {
      let read: DocumentUploadResult | undefined;
      await attachments.run(files, (answer) => (read = answer));
      return read;
    },
    addStudies: (files: File[]) => selected && files.length > 0 && void studies.run(files),
    isAddingStudies: studies.busy,
  };
}
