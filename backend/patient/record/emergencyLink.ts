import type { EmergencyLinkState } from "@/patient/record/passport/api";
import { kept } from "../../kept";
import type { Person } from "../../people";
import { qrOf } from "../../qr";
import type { Services } from "../../services";

/** The code in the public address is a secret of its own, never the patient's id. */
export const emergencyLinkOf = kept(({ ids }, _patient: Person) => ({ active: true, code: ids.key() }));

export async function linkStateOf(
  services: Services,
  patient: Person,
): Promise<Required<EmergencyLinkState>> {
  const { active, code } = emergencyLinkOf(services, patient);
  if (!active) return { active, emergency_url: "", qr_code_base64: "" };
  const emergency_url = `${services.address}/emergencia/${code}`;
  return { active, emergency_url, qr_code_base64: await qrOf(emergency_url) };
}
