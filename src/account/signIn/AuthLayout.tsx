/*
 * Lays out the sign-in page around the form it is given. From the lg width up, a grid puts a navy
 * brand panel beside the form; below it the panel is hidden and a small header carries the brand
 * instead. AuthLayout does not place that header, so it has to come in with the children.
 */
import { CalendarCheck, Pill, ShieldCheck } from "lucide-react";
import type { ReactNode } from "react";
import { WEBSITE } from "@/core/settings";
import type { Translate } from "@/i18n/lookup";
import { Brand, EMBLEM } from "@/ui/Brand";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { SafeImage } from "@/ui/SafeImage";
import { Wordmark } from "@/ui/Wordmark";

interface AuthLayoutProps {
  t: Translate;
  /**
   * Centred in a column of at most 28rem; between md and lg it widens to 34rem and gets the frame
   * of a card.
   */
  children: ReactNode;
}

/**
 * Shown in this order. Each text is a translation key and also the key of its list item, so it
 * must be unique.
 */
const benefits = [
  { icon: Pill, text: "auth_benefit_1" },
  { icon: CalendarCheck, text: "auth_benefit_2" },
  { icon: ShieldCheck, text: "auth_benefit_3" },
] as const;

/** Frames the sign-in: from a desktop's width up, with a panel that says what TELAU is. */
export function AuthLayout({ t, children }: AuthLayoutProps) {
  // The columns share the width 1.25 to 1: of 1440 pixels the panel gets 800 and the form 640.
  return (
    <div className="relative min-h-dvh bg-canvas lg:grid lg:grid-cols-[1.25fr_1fr]">
      <LanguageSelector variant="floating" />
      <BrandPanel t={t} />
      <main className="flex min-h-dvh flex-col items-center justify-center px-5 pt-22 pb-10 sm:px-8">
        <div className="w-full max-w-[28rem] md:max-lg:max-w-[34rem] md:max-lg:rounded-xl md:max-lg:border md:max-lg:border-line md:max-lg:bg-surface md:max-lg:p-12 md:max-lg:shadow-md">
          {children}
        </div>
      </main>
    </div>
  );
}

/**
 * Stays in view while a form taller than the screen scrolls. That needs self-start beside sticky:
 * stretched to the height of the row, the panel would have no room to stick.
 */
function BrandPanel({ t }: { t: Translate }) {
  // The gradient and the emblem have negative layers inside the panel's own stacking context, so
  // they paint over its navy background but under the text. The emblem hangs out of the corner and
  // is cut by overflow-hidden.
  return (
    <aside className="isolate sticky top-0 hidden min-h-dvh flex-col self-start justify-between gap-8 overflow-hidden bg-navy p-12 text-white lg:flex xl:p-16">
      <div
        aria-hidden
        className="absolute inset-0 -z-20 bg-linear-150 from-navy from-30% to-brand rtl:-scale-x-100"
      />
      <SafeImage
        alt=""
        sources={["/images/telau-emblem.webp", "/images/telau_emblem_lg.webp"]}
        className="absolute -end-28 -bottom-44 -z-10 size-[26rem] opacity-15 rtl:-scale-x-100"
      />

      <div className="flex items-center gap-4">
        <SafeImage alt="" sources={EMBLEM} className="size-14" />
        <div>
          <Wordmark className="mb-1.5 w-28" onNavy />
          <p className="text-xs font-semibold tracking-wider text-white/75 rtl:tracking-normal">
            {t("app_slogan")}.
          </p>
        </div>
      </div>

      <div className="max-w-[36rem]">
        <p className="text-4xl font-bold tracking-tight text-balance xl:text-5xl">
          {t("auth_brand_title_a")} <span className="text-[#7df0df]">{t("auth_brand_title_b")}</span>
        </p>
        <ul className="mt-10 flex flex-col gap-5">
          {benefits.map(({ icon: Icon, text }) => (
            <li key={text} className="flex items-center gap-4 text-lg font-medium">
              <span className="flex size-12 shrink-0 items-center justify-center rounded-md bg-white/12">
                <Icon size={22} aria-hidden />
              </span>
              {t(text)}
            </li>
          ))}
        </ul>
      </div>

      <p className="text-sm text-white/75">
        © {new Date().getFullYear()} TELAU ·{" "}
        <a href={WEBSITE} className="font-semibold text-white underline underline-offset-4">
          {new URL(WEBSITE).hostname}
        </a>
      </p>
    </aside>
  );
}

/** Says whose page this is where the brand panel has no room. */
export function BrandHeader({ t }: { t: Translate }) {
  // Hidden from the same width at which the panel appears; the two breakpoints must change
  // together, or the brand shows twice or not at all.
  return <Brand line={t("app_slogan")} className="mb-8 justify-center lg:hidden" />;
}
