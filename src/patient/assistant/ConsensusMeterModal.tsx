import { personOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import type { GlossaryEntry } from "./analysis/glossary";
import { DoctorMeter } from "./evidence/DoctorMeter";
import { PatientMeter } from "./evidence/PatientMeter";
import { useConsensusMeter } from "./evidence/useConsensusMeter";

interface ConsensusMeterModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  audience?: "doctor" | "patient";
  /** Asked as soon as the meter opens. */
  initialQuery?: string;
  /** "lab" for a question that was prepared from one laboratory value. */
  purpose?: string;
  title?: string;
  definition?: GlossaryEntry;
}

/** What research says on a question, how sure it is and on which studies it rests. */
export function ConsensusMeterModal(props: ConsensusMeterModalProps) {
  // What one person asked is never shown to another.
  return <Meter key={personOf(props.authHeaders)} {...props} />;
}

function Meter({
  isOpen,
  onClose,
  apiUrl,
  authHeaders,
  audience = "doctor",
  initialQuery = "",
  purpose = "",
  title = "",
  definition,
}: ConsensusMeterModalProps) {
  const access = { apiUrl, authHeaders };
  const forPatient = audience === "patient";
  const meter = useConsensusMeter(access, { isOpen, forPatient, initialQuery, purpose });

  if (!isOpen) return null;
  if (!forPatient) return <DoctorMeter meter={meter} onClose={onClose} />;
  return (
    <PatientMeter
      {...access}
      meter={meter}
      onClose={onClose}
      title={title}
      aboutLabValue={purpose === "lab"}
      definition={definition}
    />
  );
}
