/*
 * Fills the empty chat with a greeting and four cards that propose a first question. The cards
 * come from a fixed table, and a click only reports which one was chosen; what happens next is up
 * to the parent. Anything passed as children follows below the cards.
 */
import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { type Hue, hueClass } from "@/ui/display/hue";
import { IconTile } from "@/ui/IconTile";
import { Wordmark } from "@/ui/Wordmark";
import { DOCUMENT_ICON, RESULT_ICON, SYMPTOM_ICON, TREATMENT_ICON } from "./sessionTopics";

/** What the four cards propose: "result" and "report" ask for a file first, the others are asked at once. */
export type Suggestion = "result" | "symptom" | "report" | "treatment";

interface SuggestionCard {
  /**
   * Serves as the React key of the card and as the value handed to onSuggestion, so it must be
   * unique in the table.
   */
  key: Suggestion;
  icon: LucideIcon;
  hue: Hue;
  /**
   * Title and text are keys, translated only when the card is drawn; that way the table can live
   * outside the component and still follow a change of language.
   */
  title: TextKey;
  text: TextKey;
}

/**
 * The order here is the order on screen: one column on narrow screens, two from sm and four from
 * xl. In two columns "result" and "symptom" therefore share the first row. A new kind of card
 * needs its key in Suggestion as well, and a parent that handles it.
 */
const SUGGESTION_CARDS: SuggestionCard[] = [
  {
    key: "result",
    icon: RESULT_ICON,
    hue: "green",
    title: "patientchat_que_puede_significar_este_resultado_2",
    text: "patientchat_te_explico_con_claridad_tus",
  },
  {
    key: "symptom",
    icon: SYMPTOM_ICON,
    hue: "blue",
    title: "patientchat_cuales_pueden_ser_las_causas",
    text: "patientchat_te_oriento_sobre_tus_sintomas",
  },
  {
    key: "report",
    icon: DOCUMENT_ICON,
    hue: "purple",
    title: "patientchat_explicame_este_informe_medico",
    text: "patientchat_te_ayudo_a_entender_tus",
  },
  {
    key: "treatment",
    icon: TREATMENT_ICON,
    hue: "orange",
    title: "patientchat_que_tratamientos_existen_para_esta",
    text: "patientchat_te_informo_sobre_las_opciones",
  },
];

interface ChatWelcomeProps {
  /** Follows the suggestions. */
  children?: ReactNode;
  /**
   * Follows the greeting on the same line, with a space between them.
   */
  firstName: string;
  /**
   * Gets the key of the card, not its text, so the parent has to find the question that belongs to
   * it.
   */
  onSuggestion: (suggestion: Suggestion) => void;
}

/** Greets the patient before the first question, and helps to put one. */
export function ChatWelcome({ firstName, onSuggestion, children }: ChatWelcomeProps) {
  const { t } = useI18n();
  // min-h-0 lets this box shrink below the height of its content inside a flex column, which is
  // what makes it scroll. The inner box has a minimum height, not a fixed one: short content is
  // centred, while content taller than the screen makes the box grow and can be scrolled from its
  // very top. With a fixed height, centring would push the top out of reach.
  return (
    <div className="min-h-0 flex-1 overflow-y-auto overscroll-contain">
      <div className="mx-auto flex min-h-full max-w-5xl flex-col items-center justify-center px-4 py-6 text-center sm:px-6">
        <img
          src="/images/telau_hero_feathered.webp"
          alt=""
          className="size-24 max-sm:large-text:size-14 sm:size-36"
        />
        <Wordmark className="mt-3 mb-1 w-20 max-sm:large-text:hidden" />
        <p className="text-xs font-bold tracking-widest text-teal [@media(max-height:820px)]:hidden">
          {t("patientchat_better_health_brighter_lives")}
        </p>
        <h1 className="mt-4 text-2xl font-extrabold tracking-tight text-balance sm:text-3xl">
          {t("patientchat_hola")} {firstName}
          <span className="block text-xl font-bold text-brand sm:text-2xl">
            {t("patientchat_en_que_puedo_ayudarte_hoy")}
          </span>
        </h1>
        <p className="mt-2 text-sm text-pretty text-muted">{t("patientchat_tu_asistente_de_salud_con")}</p>
        <div className="mt-7 grid w-full gap-3 sm:grid-cols-2 xl:grid-cols-4">
          {SUGGESTION_CARDS.map(({ key, icon: Icon, hue, title, text }) => (
            <button
              key={key}
              type="button"
              onClick={() => onSuggestion(key)}
              className={classes(
                "flex items-center gap-4 rounded-xl border border-line bg-surface p-4 text-start shadow-sm transition",
                "hover:border-hue-line hover:shadow-md xl:flex-col xl:items-start xl:p-5",
                hueClass(hue),
              )}
            >
              <IconTile icon={Icon} hue={hue} />
              <span className="min-w-0">
                <span className="block text-sm font-bold text-balance">{t(title)}</span>
                <span className="mt-1 block text-xs text-pretty text-muted">{t(text)}</span>
              </span>
            </button>
          ))}
        </div>
        {children && <div className="mt-6">{children}</div>}
      </div>
    </div>
  );
}
