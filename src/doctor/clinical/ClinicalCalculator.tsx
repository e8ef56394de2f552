import type { RecordId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { CalculatorsPage } from "./calculators/CalculatorsPage";

interface ClinicalCalculatorProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  patientId?: RecordId;
  /** Begins with the values of an example: for a place where no patient is chosen. */
  withExample?: boolean;
}

/** Three clinical calculators. Values and results outlast closing, but belong to one patient: another starts afresh. */
export function ClinicalCalculator(props: ClinicalCalculatorProps) {
  return <CalculatorsPage key={props.patientId} {...props} />;
}
