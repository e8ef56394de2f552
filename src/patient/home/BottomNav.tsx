import {
  CalendarDays,
  Ellipsis,
  House,
  MessageCircleMore,
  Pill,
  Sparkles,
  UserRound,
  UsersRound,
} from "lucide-react";
import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { kioskDocSection } from "@/session/kioskDocument";
import { TabBar } from "@/ui/TabBar";

interface BottomNavProps {
  activeTab: string;
  onTabChange: (id: string) => void;
  isDoctor?: boolean;
}

interface Tab {
  id: string;
  label: TextKey;
  icon: ReactNode;
  /** Drawn while the tab is lit; without one the icon only changes its colour. */
  activeIcon?: ReactNode;
}

const home: Tab = {
  id: "home",
  label: "home",
  icon: <House size={24} aria-hidden />,
  activeIcon: (
    <svg viewBox="0 0 24 24" width={24} height={24} fill="currentColor" aria-hidden>
      <path d="M12 2 2.8 9.6A2 2 0 0 0 2 11.2V19a3 3 0 0 0 3 3h4.5v-6.5A1.5 1.5 0 0 1 11 14h2a1.5 1.5 0 0 1 1.5 1.5V22H19a3 3 0 0 0 3-3v-7.8a2 2 0 0 0-.8-1.6z" />
    </svg>
  ),
};

const DOCTOR_TABS: Tab[] = [
  home,
  { id: "patients", label: "patients", icon: <UsersRound size={24} aria-hidden /> },
  {
    id: "ai",
    label: "dnav_copilot",
    icon: (
      <span className="flex size-9 items-center justify-center rounded-full bg-brand text-white shadow-sm">
        <Sparkles size={20} aria-hidden />
      </span>
    ),
  },
  { id: "agenda", label: "agenda", icon: <CalendarDays size={24} aria-hidden /> },
  { id: "more", label: "more", icon: <Ellipsis size={24} aria-hidden /> },
];

const PATIENT_TABS: Tab[] = [
  home,
  {
    id: "general_chat",
    label: "bottomnav_pregunta_a_telau",
    icon: (
      <MessageCircleMore
        size={36}
        strokeWidth={1.75}
        aria-hidden
        className="fill-brand stroke-white dark:stroke-surface"
      />
    ),
  },
  { id: "treatments", label: "bottomnav_mi_tratamiento", icon: <Pill size={24} aria-hidden /> },
  { id: "more", label: "patient_nav_my_account", icon: <UserRound size={24} aria-hidden /> },
];

/** The tab bar of phones and tablets. It keeps the end of the page free for itself. */
export function BottomNav({ activeTab, onTabChange, isDoctor = false }: BottomNavProps) {
  const { t } = useI18n();
  if (!isDoctor && kioskDocSection) return null;

  return (
    <>
      <div aria-hidden className="h-20 lg:hidden" />
      <TabBar
        tabs={(isDoctor ? DOCTOR_TABS : PATIENT_TABS).map((tab) => ({ ...tab, label: t(tab.label) }))}
        active={activeTab}
        onChange={onTabChange}
        className="lg:hidden"
      />
    </>
  );
}
