import {
  BookOpenCheck,
  CalendarDays,
  Ellipsis,
  FileUp,
  House,
  type LucideIcon,
  MessageCircleQuestion,
  MessagesSquare,
  NotebookText,
  Pill,
  ReceiptEuro,
  UserRound,
  UsersRound,
} from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { useNavigate } from "react-router";
import type { BackendAccess } from "@/core/request";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { isFeatureEnabled } from "@/session/features";
import { useLoad } from "@/session/useLoad";
import { Brand } from "@/ui/Brand";
import { classes } from "@/ui/classes";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { LAYER } from "@/ui/layers/layers";
import { OverlayBoundary } from "@/ui/layers/OverlayBoundary";
import { ProfileMenu } from "@/ui/layers/ProfileMenu";
import { DoctorAlertsBell } from "./frame/DoctorAlertsBell";
import { DoctorPhoto } from "./frame/DoctorPhoto";
import type { OpenDoctorScreen } from "./frame/doctorScreens";

import { SupportChat } from "./frame/screens";
import { type DoctorProfileRecord, loadShownProfile } from "./useDoctorProfile";

interface BarProps {
  /** The id of the lit item. */
  active: string;
  /** Without it, screens open through the address. */
  onNavigate?: OpenDoctorScreen;
  onLogout?: () => void;
  doctorProfile?: DoctorProfileRecord;
  /** Also shows the compact header in narrow windows. */
  mobile?: boolean;
}

/** Without a profile, an address to ask makes the bar load its own. */
export interface DoctorNavProps extends BarProps, Partial<BackendAccess> {}

/** The doctor portal's navigation. */
export function DoctorNav({ apiUrl, authHeaders, ...bar }: DoctorNavProps) {
  if (bar.doctorProfile || !apiUrl) return <Bar {...bar} />;
  return <BarWithOwnProfile apiUrl={apiUrl} authHeaders={authHeaders ?? {}} {...bar} />;
}

function BarWithOwnProfile({ apiUrl, authHeaders, ...bar }: BarProps & BackendAccess) {
  const load = useLoad({ apiUrl, authHeaders }, loadShownProfile);
  return <Bar {...bar} doctorProfile={load.status === "ready" ? load.data : undefined} />;
}

interface Item {
  id: string;
  label: TextKey;
  icon: LucideIcon;
  /** What it opens, where that is not the screen of its id; an address begins with "/". */
  opens?: string;
}

const ITEMS: Item[] = [
  { id: "home", label: "dnav_home", icon: House },
  { id: "patients", label: "dnav_patients", icon: UsersRound },
  { id: "agenda", label: "dnav_agenda", icon: CalendarDays },
  {
    id: "chat",
    label: "dnav_consults",
    icon: MessagesSquare,
    opens: isFeatureEnabled("chat") ? "/medical-chat" : "agenda",
  },
  { id: "search", label: "dnav_evidence", icon: BookOpenCheck },
  { id: "copilot", label: "dnav_upload", icon: FileUp, opens: "upload" },
  { id: "reports", label: "dnav_reports", icon: NotebookText },
  ...(isFeatureEnabled("alerts")
    ? [{ id: "alerts", label: "dnav_treatments", icon: Pill, opens: "/notifications" } satisfies Item]
    : []),
  { id: "accounting", label: "dnav_accounting", icon: ReceiptEuro },
  { id: "more", label: "dnav_more", icon: Ellipsis },
];

function Bar({ active, onNavigate, onLogout, doctorProfile, mobile = false }: BarProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const [supportOpen, setSupportOpen] = useState(false);
  const name = doctorProfile?.full_name || t("default_doctor_name");

  const open = (target: string) => {
    if (target.startsWith("/")) void navigate(target);
    else if (onNavigate) onNavigate(target);
    else void navigate("/medico", { state: { doctorScreen: target } });
  };
  const homeButton = (line: string, alt?: string) => (
    <button
      type="button"
      title={t("dnav_home")}
      onClick={() => open("home")}
      className="min-w-0 rounded-md lg:shrink-0"
    >
      <Brand inBar line={line} alt={alt} sources={["/images/telau_emblem.png", "/logo.webp"]} />
    </button>
  );

  return (
    <>
      <header
        style={{ zIndex: LAYER.bar }}
        className="sticky top-0 hidden shrink-0 border-b border-line bg-surface lg:block"
      >
        <div className="mx-auto flex h-19 max-w-[120rem] items-center gap-4 px-5">
          {homeButton(t("app_slogan"), "TELAU")}
          <ItemRow active={active} onOpen={open} />
          <div className="flex shrink-0 items-center gap-2.5">
            <LanguageSelector variant="pill" />
            <span className="h-7 w-px bg-line" />
            <OverlayBoundary>
              <DoctorAlertsBell />
            </OverlayBoundary>
            <DoctorMenu
              name={name}
              profile={doctorProfile}
              onOpenProfile={() => open("profile")}
              onOpenSupport={() => setSupportOpen(true)}
              onLogout={onLogout}
            />
          </div>
        </div>
      </header>
      {mobile && (
        <header
          style={{ zIndex: LAYER.bar }}
          className="sticky top-0 flex h-16 shrink-0 items-center gap-2 border-b border-line bg-surface px-4 max-sm:large-text:gap-1 max-sm:large-text:px-3 lg:hidden"
        >
          {homeButton(t("doctor_login_title"))}
          <span className="-mx-1 flex-1" />
          <LanguageSelector variant="pill" />
          <OverlayBoundary>
            <DoctorAlertsBell />
          </OverlayBoundary>
          <button
            type="button"
            title={t("view_doctor_profile")}
            aria-label={t("view_doctor_profile")}
            onClick={() => open("profile")}
            className="shrink-0 rounded-full"
          >
            <DoctorPhoto
              name={name}
              src={doctorProfile?.photo_url}
              className="size-11 border border-brand-line"
            />
          </button>
        </header>
      )}
      <SupportChat isOpen={supportOpen} audience="doctor" onClose={() => setSupportOpen(false)} />
    </>
  );
}

interface ItemRowProps {
  active: string;
  onOpen: (target: string) => void;
}

/** One row that scrolls sideways where it does not fit; the lit item is always in view. */
function ItemRow({ active, onOpen }: ItemRowProps) {
  const { t } = useI18n();
  const row = useRef<HTMLElement>(null);

  useEffect(() => {
    const lit = active && row.current?.querySelector("[aria-current]");
    if (lit) lit.scrollIntoView({ block: "nearest", inline: "center" });
  }, [active]);

  return (
    <nav
      ref={row}
      className="flex h-full min-w-0 flex-1 overflow-x-auto mask-x-from-[calc(100%-1rem)] [scrollbar-width:none]"
    >
      <div className="mx-auto flex h-full px-3">
        {ITEMS.map(({ id, label, icon: Icon, opens = id }) => {
          const lit = id === active;
          return (
            <button
              key={id}
              type="button"
              aria-current={lit ? "page" : undefined}
              onClick={() => onOpen(opens)}
              className={classes(
                "group relative flex h-full shrink-0 flex-col items-center justify-center gap-1 px-1.5 2xl:px-2.5 text-[0.75rem] leading-none font-semibold whitespace-nowrap transition-colors",
                lit ? "text-brand" : "text-muted hover:text-ink",
              )}
            >
              <span
                className={classes(
                  "flex h-8 w-11 items-center justify-center rounded-md transition-colors",
                  lit ? "bg-brand-soft" : "group-hover:bg-sunken",
                )}
              >
                <Icon size={20} aria-hidden />
              </span>
              {t(label)}
              {lit && <span className="absolute inset-x-2.5 bottom-0 h-0.75 rounded-t-full bg-brand" />}
            </button>
          );
        })}
      </div>
    </nav>
  );
}

interface DoctorMenuProps {
  name: string;
  profile?: DoctorProfileRecord;
  onOpenProfile: () => void;
  onOpenSupport: () => void;
  onLogout?: () => void;
}

function DoctorMenu({ name, profile, onOpenProfile, onOpenSupport, onLogout }: DoctorMenuProps) {
  const { t, language } = useI18n();
  const specialty = profile?.specialty ? translateSpecialty(profile.specialty, language, t) : t("doctor");
  return (
    <ProfileMenu
      name={name}
      detail={profile?.license_number}
      entries={[
        { icon: UserRound, label: t("view_doctor_profile"), act: onOpenProfile },
        { icon: MessageCircleQuestion, label: t("doctornav_support"), act: onOpenSupport },
      ]}
      logoutLabel={t("logout")}
      onLogout={onLogout}
    >
      <DoctorPhoto name={name} src={profile?.photo_url} />
      <span className="hidden max-w-48 text-start leading-tight min-[110rem]:block">
        <span className="block truncate text-sm font-bold">{name}</span>
        <span className="block truncate text-xs text-muted">{specialty}</span>
      </span>
    </ProfileMenu>
  );
}
