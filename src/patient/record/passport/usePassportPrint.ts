import type { BackendAccess } from "@/core/request";
import type { PatientProfile } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { printPdf } from "@/ui/text/printPdf";
import { loadImage } from "./loadImage";
import { passportPrintout } from "./MedicalPassportPrint";
import { loadPassportRecords } from "./passportRecords";

/** Prints the medical passport with the record as it is now. */
export function usePassportPrint(access: BackendAccess) {
  const i18n = useI18n();

  async function compose(access: BackendAccess, profile: PatientProfile, name: string) {
    const [records, emblem] = await Promise.all([
      loadPassportRecords(access),
      // The printed page may run no script that would hide a broken picture.
      loadImage("/images/telau_emblem_lg.webp"),
    ]);
    return passportPrintout({ profile, name, records, emblem: emblem?.src }, i18n);
  }

  return useAction(access, compose, {
    failure: "could_not_load_data",
    repeat: "replace",
    onDone: (page) => void printPdf(...page),
  });
}
