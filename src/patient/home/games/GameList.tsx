/*
 * Offers the games as cards and lists recent sessions below them, all from one optional `history`.
 * Nothing here waits for it: without it the cards show a best score of 0 and can still be chosen,
 * while the encouragement and the sessions are left out. A choice is only reported through
 * `onSelect`; the parent decides what follows.
 */
import { ArrowRight, Brain, Calculator, Grid2x2, type LucideIcon, Sparkles } from "lucide-react";
import { backendKey, type TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { tabStopWhenScrolling } from "@/ui/display/tabStop";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";
import { Notice } from "@/ui/Notice";
import type { GameHistory, GameType } from "./api";
import { GameGlyph } from "./GameParts";

/**
 * The cards appear in this order. `type` does three jobs: it is the React key, it finds the best
 * score in `games_breakdown`, and it is what `onSelect` receives.
 */
const Games: { type: GameType; glyph: string; title: TextKey; text: TextKey }[] = [
  {
    type: "memory_digits",
    glyph: "1 2 3",
    title: "cognitivegamesmoda_memoria_de_digitos",
    text: "cognitivegamesmoda_memoriza_la_secuencia_numerica_que_apare",
  },
  {
    type: "speed_math",
    glyph: "+ − ×",
    title: "cognitivegamesmoda_calculo_rapido",
    text: "cognitivegamesmoda_resuelve_operaciones_matematicas_sencill",
  },
  {
    type: "pattern_match",
    glyph: "🧩 🍎",
    title: "cognitivegamesmoda_emparejamiento",
    text: "cognitivegamesmoda_encuentra_todas_las_parejas_de_iconos",
  },
];

/**
 * Keyed by any string because the backend's `game_type` is not limited to the known games. A type
 * without an entry gets the look below.
 */
const SessionLooks: Record<string, { icon: LucideIcon; name: TextKey }> = {
  memory_digits: { icon: Brain, name: "cognitivegamesmoda_memoria_de_digitos" },
  speed_math: { icon: Calculator, name: "cognitivegamesmoda_calculo_rapido" },
};
/**
 * Used for "pattern_match", which has no entry above, and for any type not listed there. `as
 * const` keeps the name a literal, so that it still counts as a translation key.
 */
const PAIRS_LOOK = { icon: Grid2x2, name: "cognitivegamesmoda_emparejamiento_visual" } as const;
const SHOWN_SESSIONS = 5;

interface GameListProps {
  /** Missing until it is loaded, and when it can't be. */
  history?: GameHistory;
  onSelect: (type: GameType) => void;
}

/** The three games with the best scores, and how the last ones went. */
export function GameList({ history, onSelect }: GameListProps) {
  const { t } = useI18n();
  // A code takes precedence over a written message. With the code "good" and a streak of 4 days,
  // the text is that of `games_wellness_good` with a count of 4. A code can only come from a
  // loaded history, so `streak_days` is read without a check. If both are missing or empty, no
  // notice is shown.
  const code = history?.cognitive_wellness_code;
  const encouragement = code
    ? t(backendKey(`games_wellness_${code}`), { count: history.streak_days })
    : history?.cognitive_wellness_message;
  // Takes the first ones in the order received, without sorting: of eight sessions, the first
  // five. A missing list becomes an empty one, which hides the whole section.
  const sessions = history?.recent_sessions?.slice(0, SHOWN_SESSIONS) ?? [];

  // Each card is one large button, so what looks like its play button is only a span: HTML doesn't
  // allow a button inside another. The best score may be missing at several levels, for instance
  // for a game not played yet, and each of these cases ends in 0.
  return (
    <div className="flex flex-col gap-6">
      {encouragement && (
        <Notice icon={Sparkles} tone="info">
          {encouragement}
        </Notice>
      )}
      <div className="grid gap-4 lg:grid-cols-3">
        {Games.map(({ type, glyph, title, text }) => (
          <button
            key={type}
            type="button"
            onClick={() => onSelect(type)}
            className="flex flex-col gap-2 rounded-xl border border-line bg-surface p-5 text-start shadow-sm transition hover:border-brand-line hover:shadow-md"
          >
            <GameGlyph>{glyph}</GameGlyph>
            <span className="mt-1 text-xl font-bold">{t(title)}</span>
            <span className="flex-1 text-sm text-muted">{t(text)}</span>
            <span className="mt-3 flex items-center justify-between gap-3 border-t border-line pt-4">
              <span className="text-sm text-muted">
                {t("cognitivegamesmoda_record")}{" "}
                <strong className="text-ink">
                  {t("games_points_short", { count: history?.games_breakdown?.[type]?.best_score ?? 0 })}
                </strong>
              </span>
              <span className="flex min-h-11 items-center gap-2 rounded-md bg-brand px-5 font-semibold text-white">
                {t("cognitivegamesmoda_jugar")}
                <ArrowRight size={18} aria-hidden className="rtl:-scale-x-100" />
              </span>
            </span>
          </button>
        ))}
      </div>
      {sessions.length > 0 && (
        <section className="flex flex-col gap-3">
          <h2 className="font-bold">{t("cognitivegamesmoda_tus_ultimas_sesiones_de_entrenamiento")}</h2>
          <Card ref={tabStopWhenScrolling} className="max-h-96 divide-y divide-line overflow-y-auto">
            {sessions.map((session) => {
              // "speed_math" finds the calculator, while "pattern_match" finds nothing and takes
              // the pairs look, so a row has an icon and a name whatever the type.
              const { icon, name } = SessionLooks[session.game_type] ?? PAIRS_LOOK;
              // The time is shown just as the backend wrote it. The accuracy is a bare number, and
              // JSX puts no space after it, so the percent sign and any spacing must come from the
              // translated text.
              return (
                <ListRow
                  key={session.id}
                  start={<IconTile icon={icon} />}
                  title={t(name)}
                  text={session.created_at}
                  end={
                    <>
                      <strong className="text-ink">
                        {t("games_points_short", { count: session.score })}
                      </strong>
                      <span>
                        {session.accuracy_percentage}
                        {t("cognitivegamesmoda_acierto")}
                      </span>
                    </>
                  }
                />
              );
            })}
          </Card>
        </section>
      )}
    </div>
  );
}
