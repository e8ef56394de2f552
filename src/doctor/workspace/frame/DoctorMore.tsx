import {
  Accessibility,
  CalendarClock,
  CalendarDays,
  HeartPulse,
  IdCard,
  KeyRound,
  Link2,
  LogOut,
  type LucideIcon,
  NotebookText,
  Star,
  Stethoscope,
} from "lucide-react";
import { useState } from "react";
import { ChangePasswordModal } from "@/account/ChangePasswordModal";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { DisplaySettingsModal } from "@/ui/display/DisplaySettingsModal";
import type { Hue } from "@/ui/display/hue";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";
import { Screen } from "@/ui/Screen";
import { DoctorTabs } from "../DoctorTabs";
import type { OpenDoctorScreen } from "./doctorScreens";

interface DoctorMoreProps {
  onNavigate: OpenDoctorScreen;
  onLogout: () => void;
}

interface Entry {
  title: TextKey;
  text: TextKey;
  icon: LucideIcon;
  hue: Hue;
  /** A screen, or one of the two sheets that open over the menu. */
  opens: string;
}

interface Section {
  title: TextKey;
  entries: Entry[];
}

const SECTIONS: Section[] = [
  {
    title: "dmore_sec_profile",
    entries: [
      {
        title: "my_office",
        text: "manage_professional_info",
        icon: Stethoscope,
        hue: "blue",
        opens: "profile",
      },
      {
        title: "app_perfil_publico_de_especialista",
        text: "doctormore_especialidades_biografia_idiomas_y_a",
        icon: IdCard,
        hue: "violet",
        opens: "public-profile",
      },
      {
        title: "reviews_inbox_title",
        text: "reviews_inbox_menu_desc",
        icon: Star,
        hue: "amber",
        opens: "reviews",
      },
    ],
  },
  {
    title: "dmore_sec_agenda",
    entries: [
      { title: "docappt_title", text: "docappt_menu_desc", icon: CalendarDays, hue: "teal", opens: "citas" },
      {
        title: "app_disponibilidad_y_horarios",
        text: "doctormore_configurar_agenda_semanal_y_excepcio",
        icon: CalendarClock,
        hue: "sky",
        opens: "schedule",
      },
      { title: "link_title", text: "link_menu_desc", icon: Link2, hue: "indigo", opens: "booking-link" },
      {
        title: "followup_title",
        text: "followup_menu_desc",
        icon: HeartPulse,
        hue: "rose",
        opens: "followup",
      },
      {
        title: "creport_title",
        text: "creport_menu_desc",
        icon: NotebookText,
        hue: "purple",
        opens: "reports",
      },
    ],
  },
  {
    title: "dmore_sec_account",
    entries: [{ title: "pwd_title", text: "pwd_menu_desc", icon: KeyRound, hue: "slate", opens: "password" }],
  },
  {
    title: "preferences",
    entries: [
      {
        title: "dmore_display",
        text: "dmore_display_desc",
        icon: Accessibility,
        hue: "orange",
        opens: "display",
      },
    ],
  },
];

/** The doctor's menu of profile, practice and account. */
export function DoctorMore({ onNavigate, onLogout }: DoctorMoreProps) {
  const { t } = useI18n();
  const [sheet, setSheet] = useState("");
  const open = (target: string) =>
    target === "password" || target === "display" ? setSheet(target) : onNavigate(target);

  return (
    <>
      <Screen
        as="main"
        title={
          <>
            {t("more_options")} <span className="text-brand">{t("options")}</span>
          </>
        }
        subtitle={t("configure_and_customize")}
        maxWidth="3xl"
        className="gap-6"
      >
        {SECTIONS.map(({ title, entries }) => (
          <section key={title}>
            <h2 className="mb-2.5 px-1 text-sm font-bold text-muted">{t(title)}</h2>
            <Card className="divide-y divide-line overflow-hidden">
              {entries.map((entry) => (
                <EntryRow key={entry.opens} {...entry} onClick={() => open(entry.opens)} />
              ))}
            </Card>
          </section>
        ))}
        <Button variant="danger" icon={LogOut} onClick={onLogout} className="w-full">
          {t("logout")}
        </Button>
      </Screen>
      <DoctorTabs activeTab="more" onNavigate={onNavigate} />
      <ChangePasswordModal isOpen={sheet === "password"} onClose={() => setSheet("")} />
      <DisplaySettingsModal isOpen={sheet === "display"} onClose={() => setSheet("")} />
    </>
  );
}

interface EntryRowProps extends Entry {
  onClick: () => void;
}

function EntryRow({ title, text, icon, hue, onClick }: EntryRowProps) {
  const { t } = useI18n();
  return (
    <ListRow start={<IconTile icon={icon} hue={hue} />} title={t(title)} text={t(text)} onClick={onClick} />
  );
}
