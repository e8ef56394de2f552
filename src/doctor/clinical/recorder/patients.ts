import type { DoctorPatient } from "@/doctor/workspace/api";

export const initialOf = ({ full_name }: DoctorPatient) => [...(full_name?.trim() || "P")][0]!.toUpperCase();

/** The first few whose name holds what was typed. */
export function matchingPatients(patients: DoctorPatient[], typed: string): DoctorPatient[] {
  const words = typed.trim().toLowerCase();
  return patients.filter(({ full_name = "" }) => full_name.toLowerCase().includes(words)).slice(0, 8);
}
