import { createContext, useContext } from "react";
import type { Translate } from "@/i18n/lookup";
import type { ActiveProfile } from "./activeProfile";

/** A relative's dose that was taken late or not at all. */
export interface MissedDoseAlert {
  patient_id: string | number;
  patient_name: string;
  relationship?: string;
  medication_id: string | number;
  dosage?: string;
  scheduled_time: string;
  minutes_late?: number;
}

interface FamilyProfileValue {
  hasFamilyProfiles: boolean;
  /** The relative being acted for; none while acting for oneself. */
  activeProfile?: ActiveProfile;
  switchProfile?: () => void;
  /** Missing until they are known. */
  medicationAlerts?: MissedDoseAlert[];
  /** While they can't be loaded: what is known is old, and there may be others. */
  retryMedicationAlerts?: () => void;
  openFamilyMedications?: (alert: MissedDoseAlert) => void;
}

export const FamilyProfileContext = createContext<FamilyProfileValue>({
  hasFamilyProfiles: false,
  medicationAlerts: [],
});

export const useFamilyProfile = () => useContext(FamilyProfileContext);

/** How long ago a dose was due, for the bell. */
export function formatLateness(minutes: number, t: Translate): string {
  if (minutes < 60) return t("bell_late_min", { m: minutes });
  const h = Math.floor(minutes / 60);
  const m = minutes % 60;
  return m ? t("bell_late_hm", { h, m }) : t("bell_late_h", { h });
}
