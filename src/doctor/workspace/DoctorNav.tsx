import {
  BookOpenCheck,
  CalendarDays,
  ChevronDown,
  Ellipsis,
  FileUp,
  House,
  LogOut,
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
import { useI18n } from "@/i18n/useI18n";
import { isFeatureEnabled } from "@/session/features";
import { useLoad } from "@/session/useLoad";
import { useBackHandler } from "@/ui/backHandlers";
import { classes } from "@/ui/classes";
import { LanguageSelector } from "@/ui/LanguageSelector";
import { useDismiss } from "@/ui/useDismiss";
import { DoctorAlertsBell } from "./DoctorAlertsBell";
import { DoctorPhoto } from "./DoctorPhoto";
import type { OpenDoctorScreen } from "./doctorScreens";
import { Emblem } from "./Emblem";
import { SupportChat } from "./screens";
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
  label: string;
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
    ? [{ id: "alerts", label: "dnav_treatments", icon: Pill, opens: "/notifications" }]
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
  const goHome = () => open("home");

  return (
    <>
      <header className="sticky top-0 z-40 hidden shrink-0 border-b border-line bg-surface lg:block">
        <div className="mx-auto flex h-19 max-w-[120rem] items-center gap-4 px-5">
          <Emblem line={t("app_slogan")} onClick={goHome} alt="TELAU" />
          <ItemRow active={active} onOpen={open} />
          <div className="flex shrink-0 items-center gap-2.5">
            <LanguageSelector variant="pill" />
            <span className="h-7 w-px bg-line" />
            <DoctorAlertsBell />
            <ProfileMenu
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
        <header className="sticky top-0 z-40 flex h-16 shrink-0 items-center gap-2 border-b border-line bg-surface px-4 lg:hidden">
          <Emblem line={t("doctor_login_title")} onClick={goHome} />
          <span className="flex-1" />
          <LanguageSelector variant="pill" />
          <DoctorAlertsBell />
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
      {supportOpen && <SupportChat isOpen audience="doctor" onClose={() => setSupportOpen(false)} />}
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
                "group relative flex h-full shrink-0 flex-col items-center justify-center gap-1 px-2.5 text-[0.75rem] leading-none font-semibold whitespace-nowrap transition-colors",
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

interface ProfileMenuProps {
  name: string;
  profile?: DoctorProfileRecord;
  onOpenProfile: () => void;
  onOpenSupport: () => void;
  onLogout?: () => void;
}

function ProfileMenu({ name, profile, onOpenProfile, onOpenSupport, onLogout }: ProfileMenuProps) {
  const { t, language } = useI18n();
  const specialty = profile?.specialty ? translateSpecialty(profile.specialty, language, t) : t("doctor");
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  const holder = useDismiss(open, close);
  useBackHandler(open, close);

  const entry = (icon: LucideIcon, label: string, act: () => void, danger = false) => {
    const Icon = icon;
    return (
      <button
        type="button"
        onClick={() => {
          close();
          act();
        }}
        className={classes(
          "flex min-h-11 w-full items-center gap-3 px-5 text-start text-sm font-medium transition-colors hover:bg-sunken",
          danger && "text-danger",
        )}
      >
        <Icon size={18} aria-hidden className={classes("shrink-0", !danger && "text-muted")} />
        {t(label)}
      </button>
    );
  };

  return (
    <div ref={holder} className="relative">
      <button
        type="button"
        title={name}
        aria-label={name}
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        className="flex items-center gap-2 rounded-full border border-line bg-surface p-0.5 pe-2 shadow-sm transition-colors hover:bg-sunken"
      >
        <DoctorPhoto name={name} src={profile?.photo_url} />
        <span className="hidden max-w-48 text-start leading-tight min-[110rem]:block">
          <span className="block truncate text-sm font-bold">{name}</span>
          <span className="block truncate text-xs text-muted">{specialty}</span>
        </span>
        <ChevronDown
          size={16}
          aria-hidden
          className={classes("text-muted transition-transform", open && "rotate-180")}
        />
      </button>
      {open && (
        <div className="absolute end-0 top-full mt-2 w-72 animate-fade-in rounded-lg border border-line bg-surface py-2 shadow-lg">
          <div className="mb-2 border-b border-line px-5 pt-2 pb-3">
            <p className="truncate text-sm font-bold">{name}</p>
            {profile?.license_number && <p className="text-xs text-muted">{profile.license_number}</p>}
          </div>
          {entry(UserRound, "view_doctor_profile", onOpenProfile)}
          {entry(MessageCircleQuestion, "doctornav_support", onOpenSupport)}
          {onLogout && entry(LogOut, "logout", onLogout, true)}
        </div>
      )}
    </div>
  );
}
