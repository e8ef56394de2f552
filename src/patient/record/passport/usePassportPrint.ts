import type { BackendAccess } from "@/core/request";
import { openEmptyTab } from "@/core/sharing";
import type { PatientProfile } from "@/health/patientProfile";
import { displayNameOf } from "@/health/profileValues";
import { getPatientProfile } from "@/health/storedProfile";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { printPdf } from "@/ui/text/printPdf";
import { loadImage } from "./loadImage";
import { passportPrintout } from "./MedicalPassportPrint";
import { loadPassportRecords } from "./passportRecords";

/**
 * Answers a function that prints the medical passport, with profile and record as they are now; a known profile stands
 * in for one that fails. Its tab opens within the press, and closes if nothing comes.
 */
export function usePassportPrint(access: BackendAccess) {
  const i18n = useI18n();

  async function compose(access: BackendAccess, known: PatientProfile, username?: string, _tab?: Window) {
    const [profile, records, emblem] = await Promise.all([
      getPatientProfile(access).catch(() => known),
      loadPassportRecords(access),
      // The printed page may run no script that would hide a broken picture.
      loadImage("/images/telau_emblem_lg.webp"),
    ]);
    const name = displayNameOf(profile, username, i18n.t);
    return passportPrintout({ profile, name, records, emblem: emblem?.src }, i18n);
  }

  const printing = useAction(access, compose, {
    failure: "could_not_load_data",
    repeat: "replace",
    onDone: (page, _known, _username, tab) => void printPdf(...page, tab),
  });
  return async (known: PatientProfile, username?: string) => {
    const tab = openEmptyTab();
    if (!(await printing.run(known, username, tab))) tab?.close();
  };
}
