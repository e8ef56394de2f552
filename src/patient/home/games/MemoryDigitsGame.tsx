import { Brain, Delete, Trophy } from "lucide-react";
import { useEffect, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { useDelay } from "@/session/useDelay";
import { classes } from "@/ui/classes";
import { GameIntro, GameOver, GameStage, GameStatus, ofTotal } from "./GameParts";
import { drawDigits, type GameProps, MEMORY_LEVELS } from "./games";

const DIGIT_MS = 1100;
const PAUSE_MS = 700;

/** Digits appear one after the other and are typed back, one more at each level. */
export function MemoryDigitsGame({ onFinish, onBack }: GameProps) {
  const { t } = useI18n();
  const [phase, setPhase] = useState<"ready" | "showing" | "input" | "won" | "lost">("ready");
  const [startedAt, setStartedAt] = useState(0);
  const [level, setLevel] = useState(1);
  const [score, setScore] = useState(0);
  const [sequence, setSequence] = useState<number[]>([]);
  const [position, setPosition] = useState(0);
  const [typed, setTyped] = useState<number[]>([]);
  const solved = phase === "input" && typed.length === sequence.length;

  function play(next: number) {
    setLevel(next);
    setSequence(drawDigits(next));
    setPosition(0);
    setTyped([]);
    setPhase("showing");
  }

  function start() {
    setStartedAt(Date.now());
    setScore(0);
    play(1);
  }

  useEffect(() => {
    if (phase !== "showing") return;
    const timer = setTimeout(() => {
      if (position + 1 < sequence.length) setPosition(position + 1);
      else setPhase("input");
    }, DIGIT_MS);
    return () => clearTimeout(timer);
  }, [phase, position, sequence]);

  useDelay(solved, PAUSE_MS, () => play(level + 1));

  function type(digit: number) {
    if (solved) return;
    const now = [...typed, digit];
    setTyped(now);
    if (now.length < sequence.length) return;
    const seconds = (Date.now() - startedAt) / 1000;
    if (now.some((digit, place) => digit !== sequence[place])) {
      setPhase("lost");
      return onFinish(score, Math.round((level / MEMORY_LEVELS) * 100), seconds);
    }
    const total = score + 100 * level;
    setScore(total);
    if (level === MEMORY_LEVELS) {
      setPhase("won");
      onFinish(total, 100, seconds);
    }
  }

  const status = (
    <GameStatus
      figures={[
        { name: t("cognitivegamesmoda_nivel"), value: ofTotal(level, MEMORY_LEVELS) },
        { name: t("cognitivegamesmoda_puntuacion"), value: t("games_points_short", { count: score }) },
      ]}
    />
  );

  if (phase === "ready") {
    return (
      <GameIntro
        status={status}
        glyph="123"
        title={t("cognitivegamesmoda_listo_para_memorizar")}
        text={t("cognitivegamesmoda_apareceran_numeros_de_uno_en_uno")}
        startLabel={t("cognitivegamesmoda_comenzar_partida")}
        onStart={start}
      />
    );
  }

  if (phase === "won" || phase === "lost") {
    const won = phase === "won";
    return (
      <GameOver
        status={status}
        icon={won ? Trophy : Brain}
        title={t(won ? "cognitivegamesmoda_magnifica_memoria" : "cognitivegamesmoda_buen_entrenamiento")}
        text={
          <>
            {t("cognitivegamesmoda_puntuacion_final")} <strong>{t("games_points", { count: score })}</strong>{" "}
            {t("games_reached_level", { level })}
          </>
        }
        againLabel={t("cognitivegamesmoda_jugar_de_nuevo")}
        onAgain={start}
        onBack={onBack}
      />
    );
  }

  return (
    <div className="mx-auto flex w-full max-w-lg flex-col gap-4">
      {status}
      {phase === "showing" ? (
        <GameStage key="showing" className="items-center gap-8 py-8 text-center low:gap-4 low:py-0">
          <p className="text-xl font-semibold text-muted">{t("cognitivegamesmoda_memoriza")}</p>
          {/* Drawn anew for each digit: two equal ones in a row have to look like two. */}
          <p
            key={position}
            role="alert"
            className="flex size-44 animate-rise-in items-center justify-center rounded-2xl bg-brand text-[6rem] leading-none font-extrabold text-white"
          >
            {sequence[position]}
          </p>
          <Progress count={sequence.length} reached={position + 1} />
        </GameStage>
      ) : (
        <GameStage key="input" className="low:flex-row low:items-center">
          <div className="flex flex-1 flex-col gap-4">
            <p className="text-center text-lg font-semibold text-balance">
              {t("games_enter_sequence", { count: sequence.length })}
            </p>
            <div dir="ltr" className="flex justify-center gap-1.5 sm:gap-2">
              {sequence.map((_, place) => (
                <span
                  key={place}
                  className={classes(
                    "flex h-14 min-w-0 max-w-12 flex-1 items-center justify-center rounded-md border-2 text-2xl font-bold",
                    solved
                      ? "border-success bg-success-soft text-success"
                      : place < typed.length
                        ? "border-brand bg-brand-soft text-brand"
                        : "border-line-strong bg-surface text-faint",
                  )}
                >
                  {typed[place] ?? "·"}
                </span>
              ))}
            </div>
          </div>
          <Keypad onDigit={type} onErase={() => !solved && setTyped(typed.slice(0, -1))} />
        </GameStage>
      )}
    </div>
  );
}

function Progress({ count, reached }: { count: number; reached: number }) {
  return (
    <span aria-hidden dir="ltr" className="flex gap-2.5">
      {Array.from({ length: count }, (_, place) => (
        <span
          key={place}
          className={classes("size-3.5 rounded-full", place < reached ? "bg-brand" : "bg-line-strong")}
        />
      ))}
    </span>
  );
}

interface KeypadProps {
  onDigit: (digit: number) => void;
  onErase: () => void;
}

function Keypad({ onDigit, onErase }: KeypadProps) {
  const { t } = useI18n();
  const look =
    "flex min-h-[max(3.5rem,9vh)] touch-manipulation items-center justify-center gap-x-2 rounded-lg border border-line-strong bg-surface text-2xl font-bold transition-colors select-none hover:bg-sunken active:border-brand active:bg-brand-soft";
  const key = (digit: number, className?: string) => (
    <button key={digit} type="button" onClick={() => onDigit(digit)} className={classes(look, className)}>
      {digit}
    </button>
  );
  return (
    <div dir="ltr" className="grid grid-cols-3 gap-2.5">
      {[1, 2, 3, 4, 5, 6, 7, 8, 9].map((digit) => key(digit))}
      {key(0, "col-start-2")}
      <button
        type="button"
        onClick={onErase}
        className={classes(look, "flex-wrap content-center gap-y-0 px-1")}
      >
        <Delete size={22} aria-hidden className="shrink-0" />
        <span className="text-sm font-semibold">{t("cognitivegamesmoda_borrar")}</span>
      </button>
    </div>
  );
}
