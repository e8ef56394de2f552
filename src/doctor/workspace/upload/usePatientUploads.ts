import { useRef, useState } from "react";
import { notify } from "@/core/notify";
import { type BackendAccess, RequestError } from "@/core/request";
import { type DocumentUploadResult, uploadDocuments } from "@/health/documents";
import type { Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { type DoctorPatient, ownAccess } from "../api";

function reasonOf(error: unknown, t: Translate): string {
  if (!(error instanceof RequestError)) return t("doctordashboard_error_desconocido");
  if (error.status === 0) return t("server_connection_error");
  return error.detail ?? t("doctordashboard_error_al_subir_los_estudios");
}

/**
 * Adds documents to patients' records. An upload goes on when the doctor turns to somebody else: it still
 * lands in the record that it was meant for, and a failure then says whose it was.
 */
export function usePatientUploads(
  access: BackendAccess,
  selected: DoctorPatient | undefined,
  reload: () => void,
) {
  const { t, language } = useI18n();
  const current = useCurrent(access);
  const openId = useRef(selected?.user_id);
  openId.current = selected?.user_id;
  const [running, setRunning] = useState<readonly DoctorPatient["user_id"][]>([]);

  /** Answers what was read, or nothing after telling the doctor that it failed. */
  async function upload(patient: DoctorPatient, files: File[]): Promise<DocumentUploadResult | undefined> {
    const id = patient.user_id;
    const signal = current();
    try {
      const read = await uploadDocuments(ownAccess(access), files, { patientId: String(id), language });
      if (!signal.aborted && openId.current === id) reload();
      return read;
    } catch (error) {
      if (signal.aborted) return;
      const failure = t("doctordashboard_upload_error", { message: reasonOf(error, t) });
      const name = patient.full_name || t("default_patient_name");
      notify(openId.current === id ? failure : `${name}: ${failure}`);
    }
  }

  async function addStudies(files: File[]) {
    if (!selected || files.length === 0) return;
    const id = selected.user_id;
    setRunning((now) => [...now, id]);
    await upload(selected, files);
    setRunning((now) => now.filter((_, place) => place !== now.indexOf(id)));
  }

  return {
    upload,
    addStudies,
    isAddingStudies: selected !== undefined && running.includes(selected.user_id),
  };
}
