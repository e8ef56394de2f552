/*
 * Builds the entries of the account menu and hands them to `ProfileMenu` with the avatar and name
 * that form its button. Which entries exist depends on the family profiles, an enabled feature and
 * the callbacks that the parent passes. Most choices end in `onNavigate`; the others call their
 * own callback or load another page.
 */
import {
  CalendarDays,
  CircleQuestionMark,
  CircleUserRound,
  Ellipsis,
  FileHeart,
  FileText,
  HeartHandshake,
  HeartPulse,
  MessageCircle,
  QrCode,
  Stethoscope,
  TabletSmartphone,
  UserRound,
  UsersRound,
} from "lucide-react";
import type { PatientBarProps } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { useFamilyProfile } from "@/session/familyProfile";
import { isFeatureEnabled } from "@/session/features";
import { Avatar } from "@/ui/Avatar";
import { type MenuEntry, ProfileMenu } from "@/ui/layers/ProfileMenu";
import { accountInitials } from "./initials";

/**
 * `onLogout` is taken out and declared again because an extending interface can't turn a required
 * member into an optional one.
 */
interface AccountMenuProps extends Omit<PatientBarProps, "onLogout"> {
  onLogout?: () => void;
  onOpenEmergencyPassport?: () => void;
  onOpenSupport: () => void;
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
  // An empty name counts as missing, so there is text here for both the label and the initials.
  const name = userProfile?.full_name || username || t("default_patient_name");
  // Makes the handler for an entry without navigating yet. Targets come in two forms, names such
  // as "history" and paths such as "/cuidador", and both go to the same callback.
  const goTo = (target: string) => () => onNavigate(target);
  // A condition that isn't met leaves false or undefined in its place, which the type allows, so
  // the order of the rest stays as written. In the label for switching, `filter(Boolean)` drops a
  // missing profile name: with "Ana" active it ends in " · Ana", without a name there is no
  // dangling separator.
  const entries: (MenuEntry | false | undefined)[] = [
    hasFamilyProfiles &&
      switchProfile && {
        icon: UsersRound,
        label: [t("caregiver_switch_profile"), activeProfile?.name].filter(Boolean).join(" · "),
        act: switchProfile,
        only: "narrow",
      },
    { icon: CircleQuestionMark, label: t("patient_contact_support"), act: onOpenSupport, only: "narrow" },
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
      // Loads the address as a new document instead of going through `onNavigate`, so the state of
      // the current page is lost.
      act: () => window.location.assign("/medical-chat"),
    },
    { icon: FileText, label: t("patienttopnav_mis_documentos_medicos"), act: goTo("documents") },
    { icon: HeartPulse, label: t("patienttopnav_mi_salud_y_medicacion"), act: goTo("treatments") },
    { icon: Stethoscope, label: t("patienttopnav_conectar_con_especialistas"), act: goTo("specialists") },
    { icon: HeartHandshake, label: t("caregiver_panel_title"), act: goTo("/cuidador"), only: "wide" },
    { icon: UsersRound, label: t("family_network_manage"), act: goTo("family_profiles") },
    { icon: TabletSmartphone, label: t("kiosk_link_title"), act: goTo("/paciente/mas?abrir=cuidadores") },
    { icon: Ellipsis, label: t("patienttopnav_more_options"), act: goTo("/paciente/mas") },
  ];

  // Under the name stands the e-mail address, else the username, else a general text. When no
  // photo can be shown, the avatar has an icon on narrow screens and the initials from `lg` up.
  return (
    <ProfileMenu
      name={name}
      detail={userProfile?.email || username || t("patienttopnav_paciente_activo")}
      entries={entries}
      logoutLabel={t("patient_menu_logout_title")}
      onLogout={onLogout}
    >
      <Avatar
        sources={[userProfile?.photo_url]}
        fallback={
          <>
            <UserRound size={20} aria-hidden className="lg:hidden" />
            <span className="hidden lg:inline">{accountInitials(name)}</span>
          </>
        }
        className="size-10.5"
      />
      <span className="hidden max-w-28 truncate text-sm font-semibold 2xl:inline">{name}</span>
    </ProfileMenu>
  );
}
