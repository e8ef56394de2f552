import type { RecordId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { CalculatorsPage } from "./calculators/CalculatorsPage";

interface ClinicalCalculatorProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  patientId?: RecordId;
}

/** Three clinical calculators. Values and results outlast closing, but belong to one patient: another starts afresh. */
export function ClinicalCalculator(props: ClinicalCalculatorProps) {
  return <CalculatorsPage key={props.patientId} {...props} />;
}
