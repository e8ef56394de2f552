/*
 * Draws a table of medications against days, one coloured square for each pair, with a legend
 * below. The dates given set the columns, and doseStateOn and doseStateLabel supply the state and
 * the words of each cell. Table and legend share Square and its looks, so a colour can't differ
 * between them. The first column sticks while the days scroll sideways, and the box starts out at
 * its latest days.
 */
import { Check, type LucideIcon, Minus, X } from "lucide-react";
import type { ComponentProps } from "react";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { TitledCard } from "@/ui/TitledCard";
import type { DoseState, FollowedMedication } from "../followUpRecord";
import { doseStateLabel, doseStateOn, isTakenSeveralTimes } from "./followUp";

const DAYS_SHOWN = 14;

/** Each colour has its sign, for those who don't tell red from green. */
const looks: Partial<Record<DoseState, [look: string, sign?: LucideIcon]>> = {
  taken: ["bg-success text-white", Check],
  partial: ["hue-amber bg-hue text-navy", Minus],
  missed: ["bg-danger text-white", X],
  pending: ["border border-line-strong bg-sunken"],
};

interface DoseGridProps {
  dates: string[];
  medications: FollowedMedication[];
}

export function DoseGrid({ dates, medications }: DoseGridProps) {
  const { t, locale } = useI18n();
  // Takes the end of the list, so the dates have to come oldest first: of 30 the last 14 remain,
  // of 5 all 5.
  const shown = dates.slice(-DAYS_SHOWN);
  // Noon without a zone is read as local time. A bare date would be read as midnight UTC, and west
  // of Greenwich the column would get the weekday before.
  const weekday = (date: string) =>
    capFirst(new Date(`${date}T12:00:00`).toLocaleDateString(locale, { weekday: "narrow" }));
  // Partial is explained only if some medication is taken several times; the other three states
  // are always listed.
  const legend = (["taken", "partial", "missed", "pending"] as const).filter(
    (state) => state !== "partial" || medications.some(isTakenSeveralTimes),
  );

  return (
    <TitledCard title={t("followup_doses_title")} aria-label={undefined}>
      <section
        ref={showLatestDays}
        aria-label={t("followup_doses_title")}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard has to scroll it
        tabIndex={0}
        className="overflow-x-auto"
      >
        <table className="w-full text-xs">
          <thead className="text-muted">
            <tr>
              <th scope="col" className="sticky start-0 bg-surface pe-3 pb-1 text-start font-semibold">
                {t("followup_medication")}
              </th>
              {shown.map((date) => (
                <th key={date} scope="col" title={date} className="w-7 pb-1 font-semibold">
                  {weekday(date)}
                </th>
              ))}
            </tr>
          </thead>
          <tbody>
            {medications.map((medication) => (
              <tr key={medication.id} className="border-t border-line">
                <th
                  scope="row"
                  className="sticky start-0 min-w-28 bg-surface py-2 pe-3 text-start font-normal"
                >
                  <b>{medication.name}</b>
                  {medication.dosage && (
                    <>
                      {" "}
                      · <bdi className="inline-block">{medication.dosage}</bdi>
                    </>
                  )}
                  {medication.time && (
                    <span className="text-muted">
                      {" "}
                      · <bdi>{medication.time}</bdi>
                    </span>
                  )}
                </th>
                {shown.map((date) => {
                  // Colour and sign say nothing to a screen reader, so every cell carries its date
                  // and state in words, also as a tooltip.
                  const label = `${date}: ${doseStateLabel(medication, date, t)}`;
                  return (
                    <td key={date} className="px-0.5">
                      <Square
                        state={doseStateOn(medication, date)}
                        role="img"
                        title={label}
                        aria-label={label}
                      />
                    </td>
                  );
                })}
              </tr>
            ))}
          </tbody>
        </table>
      </section>
      <ul className="flex flex-wrap gap-x-4 gap-y-2 text-xs text-muted">
        {legend.map((state) => (
          <li key={state} className="flex items-center gap-1.5">
            <Square state={state} />
            {t(`followup_dose_${state}`)}
          </li>
        ))}
      </ul>
    </TitledCard>
  );
}

/** A phone has room for a few days only. */
function showLatestDays(box: HTMLElement | null) {
  // In a right-to-left page scrollLeft runs from 0 down to negative values, hence the sign; the
  // browser clamps the excess in both directions. As a ref declared outside the component, this
  // function keeps its identity and runs when the box is mounted, not on each redraw, which would
  // pull a reader back from earlier days.
  box?.scrollTo({ left: document.dir === "rtl" ? -box.scrollWidth : box.scrollWidth, behavior: "instant" });
}

function Square({ state, ...rest }: ComponentProps<"span"> & { state: DoseState }) {
  // A state without an entry in looks gives an empty square with neither colour nor sign, which
  // still keeps its place in the row.
  const [look, Sign] = looks[state] ?? [];
  return (
    <span className={classes("flex size-6 items-center justify-center rounded-[0.375rem]", look)} {...rest}>
      {Sign && <Sign size={14} strokeWidth={3} aria-hidden />}
    </span>
  );
}
