/*
 * Draws a side panel with the person's card, a list of destinations, support and the logout. Each
 * of these goes through `choose`, which closes the panel before it acts. The panel holds no state:
 * the parent shows it by mounting it and takes it away in `onClose`. The close button, the
 * backdrop, Escape and the back handler all end in that same callback.
 */
import {
  BookOpen,
  CalendarDays,
  FileText,
  FolderHeart,
  Gamepad2,
  Headset,
  LogOut,
  type LucideIcon,
  MessageCircleMore,
  Stethoscope,
  X,
} from "lucide-react";
import type { PatientBarProps } from "@/health/patientProfile";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { useWindowEvent } from "@/session/useWindowEvent";
import { IconButton } from "@/ui/IconButton";
import { useBackHandler } from "@/ui/layers/backHandlers";
import { LAYER } from "@/ui/layers/layers";
import { Overlay } from "@/ui/layers/Overlay";
import { SafeImage } from "@/ui/SafeImage";

interface AccountDrawerProps extends PatientBarProps {
  onOpenGames: () => void;
  onOpenSupport: () => void;
  onClose: () => void;
}

/** The menu of the phone's home, from the end side. */
export function AccountDrawer({
  userProfile,
  username,
  onNavigate,
  onLogout,
  onOpenGames,
  onOpenSupport,
  onClose,
}: AccountDrawerProps) {
  const { t } = useI18n();
  // There is no open flag, as being mounted means being open, so the handler is active from the
  // first render on.
  useBackHandler(true, onClose);
  // Listening on the window makes Escape work wherever the focus is. The `&&` stands for an if:
  // other keys do nothing.
  useWindowEvent("keydown", ({ key }) => key === "Escape" && onClose());

  // Returns a handler, so calling it while rendering runs nothing yet. On a click `onClose` comes
  // first, so the parent is told to drop the menu before the chosen action opens something else.
  const choose = (act: () => void) => () => {
    onClose();
    act();
  };
  // The order here is the order on the screen. The label also serves as the React key, so no two
  // entries may share one. Targets that need an argument are wrapped in a function, while
  // `onOpenGames` is passed as it is.
  const entries: [icon: LucideIcon, label: TextKey, act: () => void][] = [
    [MessageCircleMore, "ask_zorvane", () => onNavigate("general_chat")],
    [FileText, "analyze_your_medical_tests", () => onNavigate("documents")],
    [FolderHeart, "organize_your_health_history", () => onNavigate("history")],
    [BookOpen, "patient_card4_title", () => onNavigate("search")],
    [Gamepad2, "patienthome_mente_activa_juegos", onOpenGames],
    [Stethoscope, "patient_card5_title", () => onNavigate("doctors")],
    [CalendarDays, "my_appointments", () => onNavigate("citas")],
  ];
  // A plain function that returns a button, called rather than used as a tag. As a component
  // defined in here it would be a new type on each render, and React would rebuild the buttons
  // each time. The capital in `Icon` is needed for JSX to take it as a component.
  const entry = (Icon: LucideIcon, label: TextKey, act: () => void) => (
    <button
      key={label}
      type="button"
      onClick={choose(act)}
      className="flex min-h-12 w-full items-center gap-3.5 rounded-md px-3 py-1.5 text-start leading-tight font-medium transition-colors hover:bg-sunken"
    >
      <Icon size={21} aria-hidden className="shrink-0 text-brand" />
      {t(label)}
    </button>
  );

  // The header and the logout stay in place while the part between them scrolls, for which
  // `min-h-0` lets it shrink below its content. The card's name falls back with `||`, so an empty
  // text counts as missing: a `full_name` of "" with the username "ana" shows "ana", and without
  // either the general account label appears.
  return (
    <Overlay
      zIndex={LAYER.page}
      role="dialog"
      aria-modal
      aria-label={t("patient_nav_my_account")}
      className="fixed inset-0 flex animate-fade-in justify-end outline-none"
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a shortcut; the button and Escape close it too */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: as above */}
      <div data-backdrop className="absolute inset-0 bg-navy/50 dark:bg-black/60" onClick={onClose} />
      <div className="relative flex w-80 max-w-[85%] animate-slide-in flex-col bg-surface px-3 pt-[max(0.75rem,env(safe-area-inset-top))] pb-[max(0.75rem,env(safe-area-inset-bottom))] shadow-lg">
        <div className="flex items-center justify-between ps-3">
          <img src="/images/telau_nav_logo.png" alt="TELAU" className="h-8" />
          <IconButton icon={X} label={t("close")} onClick={onClose} />
        </div>
        <div className="-mx-1 min-h-0 flex-1 overflow-y-auto overscroll-contain px-1">
          <button
            type="button"
            onClick={choose(() => onNavigate("history"))}
            className="my-3 flex w-full items-center gap-3.5 rounded-lg border border-brand-line bg-brand-soft p-3.5 text-start"
          >
            <SafeImage
              sources={[userProfile?.photo_url, "/images/telau_avatar_default.png"]}
              alt=""
              className="size-13 shrink-0 rounded-full object-cover"
            />
            <span className="min-w-0">
              <span className="line-clamp-2 leading-tight font-bold wrap-anywhere">
                {userProfile?.full_name || username || t("patient_nav_my_account")}
              </span>
              <span className="block text-xs font-semibold text-brand">
                {t("patienthome_ver_historial_y_perfil")}
              </span>
            </span>
          </button>
          {entries.map(([icon, label, act]) => entry(icon, label, act))}
          <hr className="my-2 border-line" />
          {entry(Headset, "patienthome_contacto_y_soporte_24_7", onOpenSupport)}
        </div>
        <hr className="mb-2 border-line" />
        <button
          type="button"
          onClick={choose(onLogout)}
          className="flex min-h-12 items-center gap-3.5 rounded-md px-3 font-bold text-danger transition-colors hover:bg-danger-soft"
        >
          <LogOut size={21} aria-hidden />
          {t("patient_menu_logout_title")}
        </button>
      </div>
    </Overlay>
  );
}
