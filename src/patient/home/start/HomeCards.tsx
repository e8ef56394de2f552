/*
 * Supplies two independent blocks for the start page: a grid of four cards that lead to other
 * sections, and a wide banner that opens prevention. Neither keeps state; a press is handed to the
 * callback from the parent, with the card's target in the case of the grid. The wording comes from
 * translation keys and passes through HighlightedText, save for the banner's description and
 * button label.
 */
import { useI18n } from "@/i18n/useI18n";
import { HighlightedText } from "@/ui/text/HighlightedText";

/**
 * The value of texts is a stem: phm_c1 becomes phm_c1_t for the title and phm_c1_d for the
 * description, so a new card needs both keys. The target doubles as the React key and has to be
 * unique.
 */
const CARDS = [
  { target: "documents", picture: "icon_card_explain.png", texts: "phm_c1" },
  { target: "history", picture: "icon_card_history.png", texts: "phm_c2" },
  { target: "search", picture: "icon_card_advances.png", texts: "phm_c3" },
  { target: "doctors", picture: "icon_card_doctors.png", texts: "phm_c4" },
] as const;

interface HomeCardsProps {
  onNavigate: (target: string) => void;
}

/**
 * The picture floats, so that title and description flow around it and use the full width below.
 * With the largest text on a small screen the two columns become one.
 */
export function HomeCards({ onNavigate }: HomeCardsProps) {
  const { t } = useI18n();
  return (
    <ul className="grid grid-cols-2 gap-2 max-sm:in-data-[text-size=xl]:grid-cols-1 tablet:gap-5">
      {CARDS.map(({ target, picture, texts }) => (
        <li key={target}>
          <button
            type="button"
            onClick={() => onNavigate(target)}
            className="flex size-full items-start rounded-lg border border-line bg-surface p-2 tablet:p-5 text-start shadow-sm transition active:scale-[0.98]"
          >
            <span className="block w-full">
              <img
                src={`/images/${picture}`}
                alt=""
                className="float-end -mt-0.5 -me-0.5 size-8 tablet:size-16"
              />
              <span className="block text-[0.875rem] leading-[1.25] font-bold tracking-tight tablet:text-xl">
                <HighlightedText text={t(`${texts}_t`)} />
              </span>
              <span className="mt-1 block text-xs leading-[1.3] text-muted tablet:text-base">
                <HighlightedText text={t(`${texts}_d`)} />
              </span>
            </span>
          </button>
        </li>
      ))}
    </ul>
  );
}

interface PreventionBannerProps {
  onOpen: () => void;
}

/**
 * Both pictures are taken out of the flow and pinned to the end edge, so they do not set the
 * height. The text and the button label are positioned as well and come later, which paints them
 * above the pictures. With the largest text on a small screen the first picture disappears and the
 * label moves under the text.
 */
export function PreventionBanner({ onOpen }: PreventionBannerProps) {
  const { t } = useI18n();
  return (
    <button
      type="button"
      onClick={onOpen}
      className="relative grid grid-cols-[minmax(0,1fr)_auto] items-end gap-x-2 gap-y-1.5 overflow-hidden rounded-lg border border-teal-line bg-teal-soft py-2.5 ps-3.5 pe-2.5 text-start max-sm:in-data-[text-size=xl]:grid-cols-1 tablet:py-6 tablet:ps-6"
    >
      <img
        src="/images/patient_home/preventiva_planta.webp"
        alt=""
        className="absolute end-20 bottom-0 h-16 max-sm:in-data-[text-size=xl]:hidden tablet:h-32 tablet:end-46 rtl:-scale-x-100"
      />
      <img
        src="/images/patient_home/preventiva_mujer.webp"
        alt=""
        className="absolute end-2 bottom-0 h-24 tablet:h-46 rtl:-scale-x-100"
      />
      <span className="relative max-sm:in-data-[text-size=xl]:pe-20">
        <span className="block text-[0.9375rem] leading-[1.2] font-bold text-teal tablet:text-xl">
          <HighlightedText text={t("phm_prev_t")} />
        </span>
        <span className="mt-1.5 block text-xs leading-[1.25] font-bold tablet:text-base">
          <HighlightedText text={t("phm_prev_s")} />
        </span>
        <span className="block text-xs leading-[1.25] tablet:text-base">{t("phm_prev_d")}</span>
      </span>
      {/* At least as wide as the pictures. */}
      <span className="relative flex min-w-28 justify-end tablet:-mb-4 tablet:min-w-60">
        <span className="rounded-full bg-teal-strong px-3 py-1 text-xs font-bold text-white shadow-md tablet:text-base tablet:px-5 tablet:py-2">
          {t("phm_prev_btn")}
        </span>
      </span>
    </button>
  );
}
