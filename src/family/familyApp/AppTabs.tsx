/*
 * Defines the app's tabs and draws their bar. The chosen tab is held by the parent and comes back
 * in as `tab`.
 */
import { HeartPulse, House, PhoneCall, Smartphone, UsersRound } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { TabBar } from "@/ui/TabBar";

/**
 * `as const` keeps the ids as literals, from which the tab type below is derived: adding a row
 * here widens that type too.
 */
const TABS = [
  { id: "home", label: "fam_tab_home", icon: House },
  { id: "health", label: "fam_tab_health", icon: HeartPulse },
  { id: "calls", label: "fam_tab_calls", icon: PhoneCall },
  { id: "phone", label: "fam_tab_phone", icon: Smartphone },
  { id: "family", label: "fam_tab_family", icon: UsersRound },
] as const;

export type FamilyAppTab = (typeof TABS)[number]["id"];

export function AppTabs({ tab, onChange }: { tab: FamilyAppTab; onChange: (tab: FamilyAppTab) => void }) {
  const { t } = useI18n();
  return (
    <TabBar
      aria-label="TELAU Familia"
      tabs={TABS.map(({ id, label, icon: Icon }) => ({
        id,
        label: t(label),
        icon: <Icon size={22} aria-hidden />,
      }))}
      active={tab}
      onChange={(id) => {
        // The window's scroll position is shared by the tabs, so a new tab would otherwise open
        // halfway down.
        onChange(id);
        window.scrollTo(0, 0);
      }}
    />
  );
}
