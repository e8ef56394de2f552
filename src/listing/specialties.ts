import type { RecordId } from "@/core/ids";
import { type BackendAccess, requestList } from "@/core/request";

/** What the specialty pickers offer. The Spanish name is the value; `translateSpecialty` shows it. */
export const MEDICAL_SPECIALTIES: readonly string[] = [
  "Medicina General",
  "Alergología",
  "Anestesiología",
  "Cardiología",
  "Cirugía General",
  "Cirugía Plástica",
  "Dermatología",
  "Endocrinología",
  "Gastroenterología",
  "Geriatría",
  "Ginecología y Obstetricia",
  "Hematología",
  "Infectología",
  "Medicina Física y Rehabilitación",
  "Medicina Interna",
  "Neumología",
  "Neurología",
  "Nutrición",
  "Odontología",
  "Oftalmología",
  "Oncología",
  "Ortopedia y Traumatología",
  "Otorrinolaringología",
  "Pediatría",
  "Psiquiatría",
  "Radiología",
  "Reumatología",
  "Urología",
];

export interface CatalogSpecialty {
  id: RecordId;
  name: string;
}

/** One without a name can't be chosen. */
export const listSpecialties = async (access: BackendAccess) =>
  (await requestList<CatalogSpecialty>(access, "/api/specialties")).filter(({ name }) => name);
