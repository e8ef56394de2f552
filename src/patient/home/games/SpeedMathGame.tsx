import { Check, Timer, X } from "lucide-react";
import { useEffect, useEffectEvent, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { GameIntro, GameOver, GameStage, GameStatus } from "./GameParts";
import { drawProblem, type GameProps } from "./games";

const SECONDS = 30;
const POINTS = 150;

/** As many sums as half a minute allows. */
export function SpeedMathGame({ onFinish, onBack }: GameProps) {
  const { t } = useI18n();
  const [phase, setPhase] = useState<"ready" | "playing" | "finished">("ready");
  const [secondsLeft, setSecondsLeft] = useState(SECONDS);
  const [problem, setProblem] = useState(drawProblem);
  const [answers, setAnswers] = useState<{ solution: string; right: boolean }[]>([]);
  const correct = answers.filter(({ right }) => right).length;
  const score = correct * POINTS;
  const last = answers.at(-1);

  function start() {
    setSecondsLeft(SECONDS);
    setAnswers([]);
    setProblem(drawProblem());
    setPhase("playing");
  }

  useEffect(() => {
    if (phase !== "playing") return;
    const timer = setInterval(() => setSecondsLeft((seconds) => Math.max(0, seconds - 1)), 1000);
    return () => clearInterval(timer);
  }, [phase]);

  const finish = useEffectEvent(() => {
    setPhase("finished");
    onFinish(score, answers.length && (correct / answers.length) * 100, SECONDS);
  });
  const timeIsUp = phase === "playing" && secondsLeft === 0;
  useEffect(() => {
    if (timeIsUp) finish();
  }, [timeIsUp]);

  function answer(choice: number) {
    const solution = `${problem.text} = ${problem.result}`;
    setAnswers([...answers, { solution, right: choice === problem.result }]);
    setProblem(drawProblem());
  }

  if (phase === "ready") {
    return (
      <GameIntro
        glyph="+−×"
        title={t("cognitivegamesmoda_calculo_rapido_30_segundos")}
        text={t("cognitivegamesmoda_resuelve_el_mayor_numero_de_operaciones")}
        startLabel={t("cognitivegamesmoda_comenzar_reto")}
        onStart={start}
      />
    );
  }

  if (phase === "finished") {
    return (
      <GameOver
        icon={Timer}
        title={t("cognitivegamesmoda_tiempo_cumplido")}
        text={
          <>
            {t("cognitivegamesmoda_lograste")} <strong>{t("games_points", { count: score })}</strong>{" "}
            {t("games_correct_of", { correct, total: answers.length })}
          </>
        }
        againLabel={t("cognitivegamesmoda_intentar_de_nuevo")}
        onAgain={start}
        onBack={onBack}
      />
    );
  }

  return (
    <GameStage>
      <GameStatus
        figures={[
          { value: t("games_seconds_left", { count: secondsLeft }) },
          { value: t("games_points_short", { count: score }) },
        ]}
      />
      <p dir="ltr" className="py-4 text-center text-5xl low:py-0 font-extrabold tabular-nums">
        {problem.text} = ?
      </p>
      <div className="grid grid-cols-2 gap-3">
        {problem.choices.map((choice) => (
          <button
            key={choice}
            type="button"
            // The next problem may offer the same number here, and a second tap would answer that one.
            value={problem.text}
            onClick={() => answer(choice)}
            className="min-h-24 low:min-h-16 touch-manipulation rounded-xl border-2 border-line-strong bg-surface text-3xl font-bold tabular-nums transition-colors select-none hover:border-brand active:bg-brand-soft"
          >
            {choice}
          </button>
        ))}
      </div>
      <p
        key={answers.length}
        role="status"
        className={classes(
          "flex min-h-10 animate-fade-in items-center justify-center gap-2 text-lg font-semibold",
          last?.right ? "text-success" : "text-danger",
        )}
      >
        {last && (
          <>
            {last.right ? <Check size={24} aria-hidden /> : <X size={24} aria-hidden />}
            <span dir="ltr">{last.solution}</span>
          </>
        )}
      </p>
    </GameStage>
  );
}
