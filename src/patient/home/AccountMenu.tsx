/*
 * Draws the patient's account button and, while it is open, a menu of destinations and actions.
 * The entries are built as data on each render, with those that do not apply left as empty slots,
 * and a small component draws each one. Choosing an entry closes the menu and then runs its
 * action. The same close function serves the back button and dismissal. Some entries show only on
 * narrow or only on wide screens, which is decided by styles and not by the list.
 */
import {
  CalendarDays,
  ChevronDown,
  CircleHelp,
  CircleUserRound,
  Ellipsis,
  FileHeart,
  FileText,
  HeartPulse,
  LogOut,
  type LucideIcon,
  MessageCircle,
  QrCode,
  Settings2,
  Stethoscope,
  TabletSmartphone,
  UserRound,
  UsersRound,
} from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { useFamilyProfile } from "@/session/familyProfile";
import { isFeatureEnabled } from "@/session/features";
import type { PatientBarProps } from "@/session/patientProfile";
import { useBackHandler } from "@/ui/backHandlers";
import { classes } from "@/ui/classes";
import { SafeImage } from "@/ui/SafeImage";
import { useDismiss } from "@/ui/useDismiss";
import { initialsOf } from "./initials";

/**
 * Logging out is made optional here: without the callback, the separate last row of the menu is
 * not drawn.
 */
interface AccountMenuProps extends Omit<PatientBarProps, "onLogout"> {
  onLogout?: () => void;
  /**
   * Without it the menu has no entry for the emergency passport.
   */
  onOpenEmergencyPassport?: () => void;
  onOpenSupport: () => void;
}

interface Entry {
  icon: LucideIcon;
  label: string;
  act: () => void;
  /** Where the bar itself offers the same thing, or has no room for it. */
  only?: "narrow" | "wide";
  /**
   * Colours the whole row as danger; the icon then drops its muted tone and takes the row's
   * colour.
   */
  danger?: boolean;
}

/** The account button of the patient's bar and the menu that it opens. */
export function AccountMenu({
  userProfile,
  username,
  onNavigate,
  onLogout,
  onOpenEmergencyPassport,
  onOpenSupport,
}: AccountMenuProps) {
  const { t } = useI18n();
  const { hasFamilyProfiles, switchProfile, activeProfile } = useFamilyProfile();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  // The ref goes on the element around both the button and the menu, so the two count as one area.
  const holder = useDismiss(open, close);
  useBackHandler(open, close);

  // Empty strings fall through as well: a full_name of "" with the username "ana" gives "ana".
  const name = userProfile?.full_name || username || t("default_patient_name");
  // May be undefined. The fallback then shows a person icon, or the initials from the lg width up.
  const photo = userProfile?.photo_url;
  // Returns a handler and does not navigate yet. Targets are either section names such as "citas"
  // or paths such as "/cuidador", and onNavigate has to accept both.
  const goTo = (target: string) => () => onNavigate(target);
  // An entry that does not apply is false or undefined but keeps its place. The position serves as
  // the key, so the other entries keep theirs when one appears or goes. The profile label joins
  // only the parts that exist, so no " · " is left over when no profile name is known.
  const entries: (Entry | false | undefined)[] = [
    hasFamilyProfiles &&
      switchProfile && {
        icon: UsersRound,
        label: [t("caregiver_switch_profile"), activeProfile?.name].filter(Boolean).join(" · "),
        act: switchProfile,
        only: "narrow",
      },
    { icon: CircleHelp, label: t("patient_contact_support"), act: onOpenSupport, only: "narrow" },
    { icon: CircleUserRound, label: t("patienttopnav_mi_perfil"), act: goTo("history") },
    onOpenEmergencyPassport && {
      icon: QrCode,
      label: t("patienttopnav_pasaporte_qr_de_emergencia"),
      act: onOpenEmergencyPassport,
      danger: true,
    },
    { icon: CalendarDays, label: t("patienttopnav_mis_consultas_y_citas"), act: goTo("citas") },
    { icon: FileHeart, label: t("preport_title"), act: goTo("/paciente/informes") },
    isFeatureEnabled("chat") && {
      icon: MessageCircle,
      label: t("chat_patient_menu"),
      // Loads the address as a new page, where the other destinations go through onNavigate; state
      // held in memory by this page does not survive it.
      act: () => window.location.assign("/medical-chat"),
    },
    { icon: FileText, label: t("patienttopnav_mis_documentos_medicos"), act: goTo("documents") },
    { icon: HeartPulse, label: t("patienttopnav_mi_salud_y_medicacion"), act: goTo("treatments") },
    { icon: Stethoscope, label: t("patienttopnav_conectar_con_especialistas"), act: goTo("specialists") },
    { icon: UsersRound, label: t("caregiver_panel_title"), act: goTo("/cuidador"), only: "wide" },
    { icon: Settings2, label: t("family_network_manage"), act: goTo("family_profiles") },
    { icon: TabletSmartphone, label: t("kiosk_link_title"), act: goTo("/paciente/mas?abrir=cuidadores") },
    { icon: Ellipsis, label: t("patienttopnav_more_options"), act: goTo("/paciente/mas") },
  ];

  // The button always carries the name as its label, because the written name shows only from the
  // 2xl width up. That is also why the photo's alt is empty.
  return (
    <div ref={holder} className="relative">
      <button
        type="button"
        title={name}
        aria-label={name}
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        className="flex h-11 items-center gap-2 rounded-full border border-line bg-surface text-ink shadow-sm transition-colors hover:bg-sunken sm:pe-2.5"
      >
        <span className="flex size-10.5 shrink-0 items-center justify-center overflow-hidden rounded-full bg-brand-soft text-sm font-bold text-brand">
          <SafeImage
            sources={[photo]}
            alt=""
            className="size-full object-cover"
            fallback={
              <>
                <UserRound size={20} aria-hidden className="lg:hidden" />
                <span className="hidden lg:inline">{initialsOf(name)}</span>
              </>
            }
          />
        </span>
        <span className="hidden max-w-40 truncate text-sm font-semibold 2xl:inline">{name}</span>
        <ChevronDown
          size={16}
          aria-hidden
          className={classes("hidden text-muted transition-transform sm:block", open && "rotate-180")}
        />
      </button>
      {open && (
        <div className="absolute end-0 top-full z-10 mt-2 flex max-h-[calc(100dvh-9rem)] w-[min(21rem,calc(100vw-2rem))] animate-fade-in flex-col overflow-y-auto overscroll-contain rounded-lg border border-line bg-surface py-2 shadow-lg">
          <div className="border-b border-line px-5 pt-2 pb-3">
            <p className="truncate font-bold">{name}</p>
            <p className="truncate text-xs text-muted">
              {userProfile?.email || username || t("patienttopnav_paciente_activo")}
            </p>
          </div>
          {entries.map(
            (entry, position) => entry && <MenuEntry key={position} {...entry} onChoose={close} />,
          )}
          {onLogout && (
            <div className="mt-2 border-t border-line pt-2">
              <MenuEntry
                icon={LogOut}
                label={t("patient_menu_logout_title")}
                act={onLogout}
                onChoose={close}
              />
            </div>
          )}
        </div>
      )}
    </div>
  );
}

interface MenuEntryProps extends Entry {
  onChoose: () => void;
}

/**
 * Both width variants switch at lg: "narrow" is hidden from there up and "wide" below it. Without
 * a variant the row always shows. The logout row uses this component too, outside the list.
 */
function MenuEntry({ icon: Icon, label, act, only, danger, onChoose }: MenuEntryProps) {
  return (
    <button
      type="button"
      onClick={() => {
        // Closing comes first, so the menu goes away even if the action throws.
        onChoose();
        act();
      }}
      className={classes(
        "min-h-11 w-full items-center gap-3 px-5 py-2 text-start text-sm font-medium transition-colors hover:bg-sunken",
        only === "wide" ? "hidden lg:flex" : only === "narrow" ? "flex lg:hidden" : "flex",
        danger && "text-danger",
      )}
    >
      <Icon size={19} aria-hidden className={classes("shrink-0", !danger && "text-muted")} />
      {label}
    </button>
  );
}
