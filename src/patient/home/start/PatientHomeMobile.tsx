/*
 * Puts the phone and tablet start page together: a header with brand, language, notifications and
 * account that stays in place, and below it a scrolling area with hero, security strip, ask box,
 * cards and banner. The account drawer and the security sheet are the two layers whose open state
 * is kept here; the other actions go up through the props. The hero and the strip are small local
 * parts without state of their own. The scrolling area and its content carry the refs from
 * useFitToScreen.
 */
import { ChevronRight, UserRound } from "lucide-react";
import { useState } from "react";
import type { PatientBarProps } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { useFamilyProfile } from "@/session/familyProfile";
import { Brand } from "@/ui/Brand";
import { classes } from "@/ui/classes";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { SafeImage } from "@/ui/SafeImage";
import { HighlightedText } from "@/ui/text/HighlightedText";
import { AccountDrawer } from "../bars/AccountDrawer";
import { NotificationBell } from "../bars/NotificationBell";
import { AskBox } from "./AskBox";
import { HomeCards, PreventionBanner } from "./HomeCards";
import { SecuritySheet } from "./sheets";
import { useFitToScreen } from "./useFitToScreen";

interface PatientHomeMobileProps extends PatientBarProps {
  /**
   * Gets the files picked in the ask box.
   */
  onFiles: (files: File[]) => void;
  onOpenGames: () => void;
  onOpenCalendar: () => void;
  onOpenSupport: () => void;
}

/** The home of phones and tablets: one screen, as far as its words stay readable. */
export function PatientHomeMobile({
  onNavigate,
  userProfile,
  username,
  onLogout,
  onFiles,
  onOpenGames,
  onOpenCalendar,
  onOpenSupport,
}: PatientHomeMobileProps) {
  const { t } = useI18n();
  // While one is set, the header's content starts 2.75rem lower, in addition to the safe area of
  // the device.
  const { activeProfile } = useFamilyProfile();
  // The area is the scrolling main and the content the column inside it. The column is at least as
  // high as the area and spreads its blocks over spare height; when they need more, the area
  // scrolls.
  const { area, content } = useFitToScreen(t);
  const [drawerOpen, setDrawerOpen] = useState(false);
  // Drawer and sheet have separate flags and are mounted just while open.
  const [securityOpen, setSecurityOpen] = useState(false);

  // Margin and padding are both 5rem and have to change together: the padding keeps the content
  // out of the strip that the negative margin gives back to the layout.
  return (
    // The tab bar's own room lies under the lower edge, so that the page is exactly one screen high.
    <div className="-mb-20 flex h-dvh flex-col pb-20">
      <header
        className={classes(
          "relative z-10 shrink-0 bg-surface",
          activeProfile ? "pt-[calc(env(safe-area-inset-top)+2.75rem)]" : "pt-[env(safe-area-inset-top)]",
        )}
      >
        <div className="mx-auto flex h-15 max-w-[40rem] tablet:max-w-[48rem] tablet:px-8 items-center gap-2 px-4 in-data-[text-size=xl]:px-3">
          <button
            type="button"
            aria-label="TELAU"
            onClick={() => onNavigate("home")}
            className="min-w-0 max-w-40 flex-1 rounded-md"
          >
            <Brand inBar line={t("phm_tagline")} />
          </button>
          <div className="ms-auto flex shrink-0 items-center gap-2 in-data-[text-size=xl]:gap-1">
            <LanguageSelector variant="pill" />
            <NotificationBell onNavigate={onNavigate} />
            <button
              type="button"
              title={t("patient_nav_my_account")}
              aria-label={t("patient_nav_my_account")}
              onClick={() => setDrawerOpen(true)}
              className="flex size-11 items-center justify-center overflow-hidden rounded-full border border-line bg-brand-soft text-brand shadow-sm"
            >
              <SafeImage
                sources={[userProfile?.photo_url]}
                alt={t("doctor_section_profile")}
                className="size-full object-cover"
                fallback={<UserRound size={20} aria-hidden />}
              />
            </button>
          </div>
        </div>
      </header>

      <main
        ref={area}
        className="min-h-0 flex-1 overflow-x-hidden overflow-y-auto bg-linear-to-b from-surface to-canvas to-40%"
      >
        <div
          ref={content}
          className="mx-auto flex min-h-full max-w-[40rem] tablet:max-w-[48rem] tablet:px-8 tablet:py-5 flex-col justify-between gap-2 px-3 pt-1 pb-2 min-[380px]:px-4"
        >
          <Hero />
          <SecurityStrip onOpen={() => setSecurityOpen(true)} />
          <AskBox onAsk={() => onNavigate("general_chat")} onFiles={onFiles} />
          <HomeCards onNavigate={onNavigate} />
          <PreventionBanner onOpen={onOpenCalendar} />
        </div>
      </main>

      {drawerOpen && (
        <AccountDrawer
          userProfile={userProfile}
          username={username}
          onNavigate={onNavigate}
          onLogout={onLogout}
          onOpenGames={onOpenGames}
          onOpenSupport={onOpenSupport}
          onClose={() => setDrawerOpen(false)}
        />
      )}
      {securityOpen && <SecuritySheet wording="phone" onClose={() => setSecurityOpen(false)} />}
    </div>
  );
}

/**
 * The title follows the height of the screen between two limits: with a root size of 16px, 3dvh is
 * 24px on a screen 800px high, while 600px would give 18px and is held at 20px. Tablets have a
 * fixed size instead. The emblem is out of the flow, and title and text are positioned so that
 * they are painted over it.
 */
function Hero() {
  const { t } = useI18n();
  return (
    <div className="relative">
      <img
        src="/images/telau-emblem.webp"
        alt=""
        className="absolute -end-1.5 -top-1.5 size-26 large-text:size-20 tablet:size-52 rtl:-scale-x-100"
      />
      <h1 className="relative text-[clamp(1.25rem,3dvh,1.75rem)] max-sm:large-text:text-[1.25rem] tablet:text-[2.625rem] leading-[1.1] font-extrabold tracking-tight rtl:leading-[1.3]">
        <HighlightedText text={t("phm_hero")} highlightClassName="text-brand" />
      </h1>
      <p className="relative mt-1 text-xs tablet:text-xl tablet:mt-4 leading-snug text-muted">
        <HighlightedText text={t("phm_hero_sub")} />
      </p>
    </div>
  );
}

interface SecurityStripProps {
  onOpen: () => void;
}

/**
 * The picture has an empty alt because the words next to it carry the meaning. The middle span may
 * shrink below the width of its text, so the arrow keeps its place on narrow screens.
 */
function SecurityStrip({ onOpen }: SecurityStripProps) {
  const { t } = useI18n();
  return (
    <button
      type="button"
      onClick={onOpen}
      className="flex items-center gap-3 rounded-md border border-brand-line bg-brand-soft px-3.5 py-2 text-start tablet:p-5"
    >
      <img src="/images/icon_security_shield.png" alt="" className="size-7 tablet:size-11" />
      <span className="min-w-0 flex-1">
        <span className="block text-sm leading-tight font-bold tablet:text-lg">
          {t("patient_data_protected")}
        </span>
        <span className="block text-xs leading-tight text-muted tablet:text-base">{t("phm_secure_sub")}</span>
      </span>
      <ChevronRight size={18} aria-hidden className="shrink-0 text-brand rtl:-scale-x-100" />
    </button>
  );
}
