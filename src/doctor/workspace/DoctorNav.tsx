import { MessageCircleQuestion, UserRound } from "lucide-react";
import { useState } from "react";
import { useNavigate } from "react-router";
import type { BackendAccess } from "@/core/request";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Brand } from "@/ui/Brand";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { LAYER } from "@/ui/layers/layers";
import { OverlayBoundary } from "@/ui/layers/OverlayBoundary";
import { ProfileMenu } from "@/ui/layers/ProfileMenu";
import { DoctorAlertsBell } from "./frame/DoctorAlertsBell";
import { DoctorPhoto } from "./frame/DoctorPhoto";
import type { OpenDoctorScreen } from "./frame/doctorScreens";
import { ItemRow } from "./frame/ItemRow";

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
interface DoctorNavProps extends BarProps, Partial<BackendAccess> {}

/** The doctor portal's navigation. */
export function DoctorNav({ apiUrl, authHeaders, ...bar }: DoctorNavProps) {
  if (bar.doctorProfile || !apiUrl) return <Bar {...bar} />;
  return <BarWithOwnProfile apiUrl={apiUrl} authHeaders={authHeaders ?? {}} {...bar} />;
}

function BarWithOwnProfile({ apiUrl, authHeaders, ...bar }: BarProps & BackendAccess) {
  const load = useLoad({ apiUrl, authHeaders }, loadShownProfile);
  return <Bar {...bar} doctorProfile={load.status === "ready" ? load.data : undefined} />;
}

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
  // Where the items need the room, the motto takes two lines before they begin to scroll.
  const homeButton = (line: string, alt?: string) => (
    <button
      type="button"
      title={t("dnav_home")}
      onClick={() => open("home")}
      className="me-auto min-w-0 rounded-md lg:min-w-32 lg:shrink-[999]"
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
        <div className="mx-auto flex h-19 max-w-[120rem] items-center gap-1 px-5">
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
