import { CalendarClock, IdCard, Link2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";

const SHORTCUTS = [
  { screen: "public-profile", icon: IdCard, title: "dprof_go_public", hint: "dprof_go_public_hint" },
  { screen: "schedule", icon: CalendarClock, title: "dprof_go_schedule", hint: "dprof_go_schedule_hint" },
  { screen: "booking-link", icon: Link2, title: "dprof_go_link", hint: "dprof_go_link_hint" },
] as const;

/** To the screens that decide what patients see. */
export function ProfileShortcuts({ onNavigate }: { onNavigate: (screen: string) => void }) {
  const { t } = useI18n();
  return (
    <Card className="grid grid-cols-1 divide-line overflow-hidden max-lg:divide-y lg:grid-cols-3 lg:divide-x">
      {SHORTCUTS.map(({ screen, icon, title, hint }) => (
        <ListRow
          key={screen}
          start={<IconTile icon={icon} />}
          title={t(title)}
          text={t(hint)}
          onClick={() => onNavigate(screen)}
        />
      ))}
    </Card>
  );
}
