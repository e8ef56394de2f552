/*
 * Lays out the wide start page as one window-high column: the navigation on top, a hero that takes
 * the height left over, and a row of service cards. The hero holds the copy, the cover picture and
 * the pillars side by side; its copy is sized by the CSS variable --hero-scale, and useHeroScale
 * supplies the refs for the section and the copy. The security sheet's open state is the one piece
 * of state kept here. Navigation goes to the parent by callback, and tables of translation keys
 * feed the pillars and the cards.
 */
import { ChevronRight, Puzzle } from "lucide-react";
import { useState } from "react";
import type { PatientBarProps } from "@/health/patientProfile";
import { ageOf } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import { HighlightedText } from "@/ui/text/HighlightedText";
import { PatientTopNav } from "../PatientTopNav";
import { SecuritySheet } from "./sheets";
import { useHeroScale } from "./useHeroScale";

interface PatientHomeDesktopProps extends PatientBarProps {
  onOpenGames: () => void;
  /**
   * Not picked out below: it reaches the navigation bar with the rest of the props.
   */
  onOpenSupport: () => void;
}

/** The home of wide screens. */
export function PatientHomeDesktop({ onOpenGames, ...bar }: PatientHomeDesktopProps) {
  const { t } = useI18n();
  // The sheet is mounted just while this is true, so closing it also drops its state.
  const [securityOpen, setSecurityOpen] = useState(false);
  // An unknown age counts as 0 and hides the games. The limit is inclusive: 60 shows them, 59 does
  // not.
  const mayPlay = (ageOf(bar.userProfile ?? {}) ?? 0) >= 60;
  // Both arguments change what the copy holds: t its words, mayPlay whether the games button is
  // there.
  const { section, copy } = useHeroScale(t, mayPlay);

  // Sizes in the copy multiply by --hero-scale, or by 1 while it is unset, and small text has a
  // floor: at 0.7 the title shrinks from 3.25rem to 2.275rem, but the paragraph would come to
  // 0.83rem and stops at 0.9375rem. For people who may not play, the games wrapper is empty and
  // empty:hidden removes it, along with the gap it would add.
  return (
    <div className="flex h-dvh flex-col">
      <PatientTopNav {...bar} activeTab="home" />
      <main className="mx-auto flex min-h-0 w-full max-w-[100rem] flex-1 flex-col gap-4 overflow-y-auto px-6 py-4">
        <section
          ref={section}
          // Its height is what the window leaves, whatever it holds: the copy is scaled to it.
          className="relative flex flex-1 [contain:size] items-center gap-4 overflow-hidden rounded-2xl border border-line bg-surface px-[3%] py-5"
        >
          <div
            ref={copy}
            className="relative z-1 flex w-[42%] shrink-0 flex-col gap-[calc(1.1rem*var(--hero-scale,1))]"
          >
            <h1 className="text-[calc(3.25rem*var(--hero-scale,1))] leading-[1.08] font-extrabold tracking-tight rtl:leading-[1.3]">
              <HighlightedText
                text={t("patienthome_hero_title")}
                HighlightTag="strong"
                highlightClassName="text-brand"
              />
            </h1>
            <p className="text-[max(0.9375rem,1.1875rem*var(--hero-scale,1))] leading-snug text-muted">
              {t("patienthomedesktop_mas_informacion_mas_claridad_una")}
            </p>
            <button
              type="button"
              onClick={() => setSecurityOpen(true)}
              className="flex max-w-[30rem] items-center gap-4 rounded-lg border border-brand-line bg-surface/90 p-[calc(1rem*var(--hero-scale,1))] text-start shadow-sm transition hover:border-brand hover:shadow-md"
            >
              <img
                src="/images/icon_security_shield.png"
                alt={t("tab_security")}
                className="size-[calc(3rem*var(--hero-scale,1))]"
              />
              <span className="min-w-0 flex-1">
                <span className="block text-[max(0.9375rem,1.0625rem*var(--hero-scale,1))] font-bold">
                  {t("patient_data_protected")}
                </span>
                <span className="mt-0.5 block text-[max(0.8125rem,0.875rem*var(--hero-scale,1))] leading-snug text-muted">
                  {t("hero_security_desc")}
                </span>
              </span>
              <ChevronRight size={20} aria-hidden className="shrink-0 text-brand rtl:-scale-x-100" />
            </button>
            <div className="flex empty:hidden">
              {mayPlay && (
                <button
                  type="button"
                  title={t("patienthomedesktop_juegos_diarios_de_estimulacion_cognitiva")}
                  onClick={onOpenGames}
                  className="flex items-center gap-3 rounded-lg border border-teal-line bg-teal-soft px-4 py-[calc(0.75rem*var(--hero-scale,1))] text-start transition hover:shadow-md"
                >
                  <Puzzle size={26} aria-hidden className="shrink-0 text-teal" />
                  <span className="min-w-0">
                    <span className="block text-[max(0.9375rem,1rem*var(--hero-scale,1))] leading-tight font-bold">
                      {t("patienthome_mente_activa")}
                    </span>
                    <span className="block text-xs text-muted">
                      {t("patienthomedesktop_memoria_calculo")}
                    </span>
                  </span>
                </button>
              )}
            </div>
          </div>
          <Cover />
          <Pillars />
        </section>
        <ServiceCards onNavigate={bar.onNavigate} />
      </main>
      {securityOpen && <SecuritySheet wording="desktop" onClose={() => setSecurityOpen(false)} />}
    </div>
  );
}

/** The people stand whole in the room between copy and pillars; only the ground reaches under those, and fades. */
function Cover() {
  // The box is a size container, so the picture can be measured against it: full height, but at
  // most 88 % of the width. In a box 500 high and 500 wide that gives 440, in one 600 wide it
  // stays at 500. The shift of 61 % is the middle between 40 and 82, which puts the people at the
  // centre of the box. The negative margin undoes the section's lower padding, so that the picture
  // stands on its edge.
  const { t } = useI18n();
  return (
    <div className="relative -mb-5 flex-1 self-stretch [container-type:size] rtl:-scale-x-100">
      <img
        src="/images/telau_cover_hero.webp"
        alt={t("patienthomedesktop_telau_ai_cover")}
        // They take up the picture from 40 to 82 % of its width.
        className="absolute bottom-0 left-1/2 h-[min(100cqh,88cqw)] max-w-none -translate-x-[61%] mask-r-from-83% mask-l-from-62%"
      />
    </div>
  );
}

/**
 * Heading and text each hold two keys, one per line, because the break is set by hand in Pillars
 * rather than left to the width.
 */
const PILLARS = [
  {
    picture: "icon_pillar_tech.webp",
    alt: "patienthomedesktop_tecnologia_que_cuida",
    heading: ["pillar_tech_line1", "pillar_tech_line2"],
    text: ["pillar_tech_desc_line1", "pillar_tech_desc_line2"],
  },
  {
    picture: "icon_pillar_people.webp",
    alt: "patienthomedesktop_para_ti_y_para_quienes",
    heading: ["patienthomedesktop_para_ti_y_para", "patienthomedesktop_quienes_mas_quieres"],
    text: ["pillar_people_desc_line1", "pillar_people_desc_line2"],
  },
  {
    picture: "icon_pillar_future.png",
    alt: "patienthomedesktop_un_futuro_mas_saludable",
    heading: ["pillar_future_line1", "pillar_future_line2"],
    text: ["pillar_future_desc_line1", "pillar_future_desc_line2"],
  },
] as const;

/**
 * Positioned and placed after the cover, so the part of the picture that reaches under the list is
 * painted behind it.
 */
function Pillars() {
  const { t } = useI18n();
  return (
    <ul className="relative flex w-56 shrink-0 flex-col gap-4 xl:w-64">
      {PILLARS.map(({ picture, alt, heading, text }) => (
        <li key={picture} className="flex items-center gap-3">
          <img src={`/images/${picture}`} alt={t(alt)} className="size-10 shrink-0 xl:size-14" />
          <div>
            <h2 className="text-xs leading-tight font-extrabold tracking-wide text-brand">
              {t(heading[0])}
              <br />
              {t(heading[1])}
            </h2>
            <p className="mt-1 text-xs leading-tight text-muted">
              {t(text[0])}
              <br />
              {t(text[1])}
            </p>
          </div>
        </li>
      ))}
    </ul>
  );
}

/**
 * Five entries for the five columns of ServiceCards: a sixth would start a second row and take
 * that height from the hero. Each target is passed to onNavigate unchanged and is the React key,
 * so it must be unique.
 */
const SERVICES = [
  {
    target: "general_chat",
    picture: "icon_card_ask.png",
    title: "ask_zorvane",
    text: "patienthomedesktop_resuelve_tus_dudas_sobre_salud",
  },
  {
    target: "documents",
    picture: "icon_card_explain.png",
    title: "patienthome_entiende_tus_pruebas_medicas",
    text: "patienthomedesktop_comprende_la_informacion_de_tus",
  },
  {
    target: "history",
    picture: "icon_card_history.png",
    title: "organize_your_health_history",
    text: "patienthomedesktop_toda_tu_informacion_medica_en",
  },
  {
    target: "search",
    picture: "icon_card_advances.png",
    title: "patienthome_descubre_avances_medicos",
    text: "patienthomedesktop_accede_a_informacion_actualizada_sob",
  },
  {
    target: "doctors",
    picture: "icon_card_doctors.png",
    title: "patient_card5_title",
    text: "patienthomedesktop_busca_un_profesional_sanitario_por",
  },
] as const;

interface ServiceCardsProps {
  onNavigate: (target: string) => void;
}

/**
 * On low windows, up to 53rem, the pictures get smaller, and from the xl width on they move beside
 * the titles. That keeps the row low and leaves the hero more room.
 */
function ServiceCards({ onNavigate }: ServiceCardsProps) {
  const { t } = useI18n();
  return (
    <ul className="grid shrink-0 grid-cols-5 gap-4">
      {SERVICES.map(({ target, picture, title, text }) => (
        <li key={target}>
          <button
            type="button"
            onClick={() => onNavigate(target)}
            className="flex size-full flex-col items-start rounded-xl border border-line bg-surface p-4 text-start shadow-sm transition hover:-translate-y-0.5 hover:border-brand-line hover:shadow-md 2xl:p-5"
          >
            <span className="flex flex-col gap-3 [@media(max-height:53rem)]:xl:flex-row [@media(max-height:53rem)]:xl:items-center">
              <img src={`/images/${picture}`} alt="" className="size-14 [@media(max-height:53rem)]:size-11" />
              <span className="leading-tight font-bold text-balance">{t(title)}</span>
            </span>
            <span className="mt-1.5 block text-xs text-muted">{t(text)}</span>
          </button>
        </li>
      ))}
    </ul>
  );
}
