/*
 * Puts the patient's top bar above a screen's content. `bar` is spread first, so the active tab
 * and the way to the emergency passport set here win over any it carries.
 */
import type { ReactNode } from "react";
import type { PatientBarProps } from "@/health/patientProfile";
import { PatientTopNav } from "@/patient/home/PatientTopNav";

interface PatientFrameProps {
  bar: PatientBarProps;
  activeTab?: "specialists" | "citas";
  children: ReactNode;
}

/** A screen of this room under the patient's top bar. */
export function PatientFrame({ bar, activeTab = "specialists", children }: PatientFrameProps) {
  return (
    <>
      <PatientTopNav
        {...bar}
        activeTab={activeTab}
        onOpenEmergencyPassport={() => bar.onNavigate("emergency_passport")}
      />
      <main>{children}</main>
    </>
  );
}
