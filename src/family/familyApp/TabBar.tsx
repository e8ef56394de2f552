import { HeartPulse, House, PhoneCall, Smartphone, UsersRound } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { LAYER } from "@/ui/layers/layers";

const TABS = [
  { id: "home", label: "fam_tab_home", icon: House },
  { id: "health", label: "fam_tab_health", icon: HeartPulse },
  { id: "calls", label: "fam_tab_calls", icon: PhoneCall },
  { id: "phone", label: "fam_tab_phone", icon: Smartphone },
  { id: "family", label: "fam_tab_family", icon: UsersRound },
] as const;

export type FamilyAppTab = (typeof TABS)[number]["id"];

export function TabBar({ tab, onChange }: { tab: FamilyAppTab; onChange: (tab: FamilyAppTab) => void }) {
  const { t } = useI18n();
  return (
    <nav
      aria-label="TELAU Familia"
      style={{ zIndex: LAYER.bar }}
      className="fixed inset-x-0 bottom-0 border-t bg-surface pb-[env(safe-area-inset-bottom)]"
    >
      <div className="mx-auto flex max-w-lg">
        {TABS.map(({ id, label, icon: Icon }) => (
          <button
            key={id}
            type="button"
            aria-current={id === tab ? "page" : undefined}
            onClick={() => {
              onChange(id);
              window.scrollTo(0, 0);
            }}
            className="group flex min-h-16 flex-auto flex-col items-center gap-1 pt-2 pb-1.5 text-[calc(0.75rem/var(--text-zoom))] leading-tight font-semibold text-muted aria-[current]:text-brand"
          >
            <span className="rounded-full px-3 py-1 transition-colors group-aria-[current]:bg-brand-soft">
              <Icon size={22} aria-hidden />
            </span>
            {t(label)}
          </button>
        ))}
      </div>
    </nav>
  );
}
