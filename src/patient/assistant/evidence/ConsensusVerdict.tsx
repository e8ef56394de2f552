/*
 * Draws the meter of a result in two forms: for patients a single verdict with the share of
 * favourable studies, for doctors a row for each answer. Both lay a badge symbol over a fan of
 * studies and take badge and counts from the helpers in consensus, so the rules for counting are
 * changed there and not here. The patient's fan folds the answers into favourable and the rest,
 * while the doctor's keeps them apart.
 */
import { CircleCheck, CircleMinus, Hourglass, type LucideIcon, Scale } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { type Hue, hueLook } from "@/ui/display/hue";
import { ProgressBar } from "@/ui/Progress";
import { AnswerMark } from "./AnswerMark";
import { ConsensusFan } from "./ConsensusFan";
import {
  ANSWERS,
  answerFill,
  answerHues,
  badgeOf,
  type ConsensusBadge,
  type ConsensusResult,
  countOf,
  favourableCount,
  meterTotal,
} from "./consensus";
import { EvidencePill } from "./EvidencePill";

interface VerdictProps {
  result: ConsensusResult;
}

/**
 * The Record type makes the compiler ask for a look for each badge, so a new one can't be added
 * without a hue and an icon.
 */
const badgeLook: Record<ConsensusBadge, { hue: Hue; icon: LucideIcon }> = {
  green: { hue: "emerald", icon: CircleCheck },
  amber: { hue: "amber", icon: Scale },
  red: { hue: "rose", icon: CircleMinus },
  gray: { hue: "slate", icon: Hourglass },
};

/** Says with a symbol in the hollow of the fan what the words beside it say. */
function BadgeSymbol({ badge }: { badge: ConsensusBadge }) {
  // Renamed with a capital because JSX takes a lower-case tag for an HTML element. The symbol is
  // placed absolutely, so whoever renders it must wrap it in a relative box.
  const { hue, icon: Icon } = badgeLook[badge];
  return (
    <span
      aria-hidden
      className={classes(
        hueLook(hue),
        "absolute inset-x-0 bottom-0 mx-auto flex aspect-square w-1/4 items-center justify-center rounded-full",
      )}
    >
      <Icon className="size-1/2" strokeWidth={2.25} />
    </span>
  );
}

/** For patients: one answer in large type, and how many of the studies stand behind it. */
export function PatientVerdict({ result }: VerdictProps) {
  // The locale is for lower-casing the evidence level, which follows other words in its pill; some
  // languages, such as Turkish, have case rules of their own.
  const { t, locale } = useI18n();
  const badge = badgeOf(result);
  // A total of 0 is passed on as the percentage itself, which avoids 0 / 0 and the NaN it would
  // give the bar.
  const total = meterTotal(result);
  // Must not exceed the total, as the grey part of the fan is the difference. With 9 of 12
  // favourable the fan gets groups of 9 and 3, and the bar stands at 75 percent.
  const favourable = favourableCount(result);
  const level = result.evidence_strength;
  return (
    <section className="flex flex-col items-center gap-4 text-center">
      <div className="relative w-full max-w-80">
        <ConsensusFan
          groups={[
            { count: favourable, hue: "emerald", fill: 1 },
            { count: total - favourable, hue: "slate", fill: 0 },
          ]}
        />
        <BadgeSymbol badge={badge} />
      </div>
      <div className="space-y-1.5">
        <h3 className="text-2xl font-bold tracking-tight text-balance sm:text-3xl">
          {t(`pcons_verdict_${badge}`)}
        </h3>
        <p className="text-base text-balance text-muted">{t("pcons_count", { yes: favourable, total })}</p>
      </div>
      <ProgressBar
        percent={total && Math.round((favourable / total) * 100)}
        hue="emerald"
        className="max-w-80"
      />
      {level && (
        <EvidencePill level={level}>
          {t("pcons_quality")} {t(`grade_level_${level}`).toLocaleLowerCase(locale)}
        </EvidencePill>
      )}
    </section>
  );
}

/** For doctors: how many studies give each answer. */
export function ConsensusMeterRows({ result }: VerdictProps) {
  // Fan and rows both follow the order of ANSWERS, so the colours run in the same sequence in
  // each.
  const { t } = useI18n();
  return (
    <div className="grid items-center gap-x-8 gap-y-6 sm:grid-cols-[minmax(0,15rem)_1fr]">
      <div className="relative mx-auto w-full max-w-60">
        <ConsensusFan
          groups={ANSWERS.map((answer) => ({
            count: countOf(result, answer),
            hue: answerHues[answer],
            fill: answerFill[answer],
          }))}
        />
        <BadgeSymbol badge={badgeOf(result)} />
      </div>
      <dl className="grid grid-cols-[auto_1fr_auto] items-center gap-x-3 gap-y-3 text-sm">
        {ANSWERS.map((answer) => {
          // The share comes ready-made from the result and is not worked out from the counts
          // beside it. An answer without a share shows 0%.
          const percent = result.meter_pct?.[answer] ?? 0;
          // The bar is hidden from screen readers because the text after it gives the same
          // percentage along with the count.
          return (
            <div key={answer} className="col-span-3 grid grid-cols-subgrid items-center">
              <dt className="flex items-center gap-2 font-semibold">
                <AnswerMark answer={answer} />
                {t(`cons_answer_${answer}`)}
              </dt>
              <dd aria-hidden>
                <ProgressBar percent={percent} hue={answerHues[answer]} />
              </dd>
              <dd className="text-end text-muted tabular-nums">{`${percent}% · ${countOf(result, answer)}`}</dd>
            </div>
          );
        })}
      </dl>
    </div>
  );
}
