import { PartyPopper } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { useDelay } from "@/session/useDelay";
import { classes } from "@/ui/classes";
import { GameOver, GameStage, GameStatus, ofTotal } from "./GameParts";
import { dealCards, type GameProps, PairsGameSymbols, pairsScore } from "./games";

const TURN_BACK_MS = 850;

const deal = () => ({ cards: dealCards(), startedAt: Date.now() });

/** Twelve cards face down; two equal ones stay open. */
export function PairsGame({ onFinish, onBack }: GameProps) {
  const { t } = useI18n();
  const [{ cards, startedAt }, setDeal] = useState(deal);
  const [faceUp, setFaceUp] = useState<number[]>([]);
  const [matched, setMatched] = useState<number[]>([]);
  const [moves, setMoves] = useState(0);

  function start() {
    setDeal(deal());
    setFaceUp([]);
    setMatched([]);
    setMoves(0);
  }

  useDelay(faceUp.length === 2 && faceUp, TURN_BACK_MS, () => setFaceUp([]));

  function turn(position: number) {
    if (faceUp.length === 2 || faceUp.includes(position) || matched.includes(position)) return;
    const [first] = faceUp;
    if (first === undefined) return setFaceUp([position]);
    setMoves(moves + 1);
    if (cards[first] !== cards[position]) return setFaceUp([first, position]);
    const found = [...matched, first, position];
    setMatched(found);
    setFaceUp([]);
    if (found.length < cards.length) return;
    const seconds = (Date.now() - startedAt) / 1000;
    onFinish(pairsScore(moves + 1, seconds), 100, seconds);
  }

  const status = (
    <GameStatus
      figures={[
        { name: t("cognitivegamesmoda_movimientos"), value: moves },
        {
          name: t("cognitivegamesmoda_parejas"),
          value: ofTotal(matched.length / 2, PairsGameSymbols.length),
        },
      ]}
    />
  );

  if (matched.length === cards.length) {
    return (
      <GameOver
        status={status}
        icon={PartyPopper}
        title={t("cognitivegamesmoda_todas_las_parejas_encontradas")}
        text={
          <>
            {t("cognitivegamesmoda_completado_en")} <strong>{t("games_moves", { count: moves })}</strong>
          </>
        }
        againLabel={t("cognitivegamesmoda_jugar_otra_vez")}
        onAgain={start}
        onBack={onBack}
      />
    );
  }

  return (
    <GameStage className="low:max-w-xs">
      {status}
      <div dir="ltr" className="grid grid-cols-4 gap-2.5 sm:gap-3">
        {cards.map((symbol, position) => {
          const found = matched.includes(position);
          const open = found || faceUp.includes(position);
          return (
            <button
              key={position}
              type="button"
              aria-label={`${position + 1}: ${open ? symbol : "❓"}`}
              aria-disabled={open}
              onClick={() => turn(position)}
              className={classes(
                "flex aspect-square touch-manipulation items-center justify-center rounded-lg border-2 text-4xl transition-colors select-none sm:text-5xl",
                found && "border-success bg-success-soft",
                open && !found && "border-brand bg-surface",
                !open && "border-brand-line bg-brand-soft hover:border-brand",
              )}
            >
              <span key={String(open)} className="animate-fade-in">
                {open ? symbol : "❓"}
              </span>
            </button>
          );
        })}
      </div>
    </GameStage>
  );
}
