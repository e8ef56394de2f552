import type { DoctorPatient } from "@/doctor/workspace/api";

/** The first few whose name holds what was typed. */
export function matchingPatients(patients: DoctorPatient[], typed: string): DoctorPatient[] {
  const words = typed.trim().toLowerCase();
  return patients.filter(({ full_name = "" }) => full_name.toLowerCase().includes(words)).slice(0, 8);
}
