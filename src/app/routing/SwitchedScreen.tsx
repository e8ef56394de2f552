import { DoctorNav } from "@/doctor/workspace/DoctorNav";
import { BottomNav } from "@/patient/home/BottomNav";
import { PatientTopNav } from "@/patient/home/PatientTopNav";
import { AuthProvider } from "@/session/auth";
import type { Feature } from "@/session/features";
import type { Root } from "../root";
import { navigateFromFrame } from "./patientNavigation";
import { ScreenBoundary } from "./ScreenBoundary";
import * as screens from "./screens";
import { usePatientPage } from "./usePatientPage";

interface SwitchedScreenProps {
  root: Root;
  feature: Feature;
}

/** Screens behind a build setting read the session themselves; the root only puts the bars around them. */
export function SwitchedScreen({ root, feature }: SwitchedScreenProps) {
  const { session, access, logout } = root;
  const { page, go } = usePatientPage(root);
  const isDoctor = session.role === "doctor";
  const Conversations = isDoctor ? screens.DoctorMedicalChat : screens.PatientMedicalChat;
  return (
    <AuthProvider token={session.token} viewMode={session.role}>
      {/* A conversation scrolls by itself, so it needs the exact height that the bars leave. */}
      <div className={feature === "chat" ? "flex h-dvh flex-col" : "contents"}>
        {isDoctor ? (
          <DoctorNav {...access} mobile={feature === "chat"} active={feature} onLogout={logout} />
        ) : (
          <PatientTopNav {...page} activeTab="chat" />
        )}
        <ScreenBoundary>
          {feature === "chat" && <Conversations />}
          {feature === "alerts" && <screens.MedicalAlerts />}
          {feature === "search" && <screens.MedicalSearchV1 />}
          {feature === "preview" && <screens.ViewPreview />}
        </ScreenBoundary>
        {!isDoctor && !root.seniorMode && (
          <BottomNav activeTab="home" onTabChange={(id) => navigateFromFrame(id, go)} />
        )}
      </div>
    </AuthProvider>
  );
}
