import { BottomNav } from "@/patient/home/BottomNav";
import type { OpenDoctorScreen } from "./frame/doctorScreens";

interface DoctorTabsProps {
  activeTab: "home" | "patients" | "agenda" | "more";
  onNavigate: OpenDoctorScreen;
}

/** The tab bar of narrow windows, on the screens where the doctor chooses where to go next. */
export function DoctorTabs({ activeTab, onNavigate }: DoctorTabsProps) {
  return (
    <BottomNav
      isDoctor
      activeTab={activeTab}
      onTabChange={(tab) => onNavigate(tab === "ai" ? "copilot" : tab)}
    />
  );
}
