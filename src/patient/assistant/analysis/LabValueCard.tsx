/*
 * Draws one lab value as a list item: name and result on top, then what the range says, the
 * definition, a note and a way to ask for more. Two results steer it. The range decides whether
 * the middle part appears at all, and the verdict picks its icon and sentence and whether the note
 * follows.
 */
import { ArrowDown, ArrowUp, Check, ChevronRight, type LucideIcon } from "lucide-react";
import type { Biomarker } from "@/health/documents";
import { biomarkerVerdict, rangeOf, stateOf, type Verdict } from "@/health/labValues";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { type Tone, toneLook } from "@/ui/display/tone";
import { LinkButton } from "@/ui/LinkButton";
import { GlossaryDefinition } from "./GlossaryDefinition";
import type { GlossaryEntry } from "./glossary";
import { RangeText } from "./RangeText";

/**
 * High and low share the warning tone, so the arrow and the sentence are what tell them apart. As
 * a Record over Verdict, the table fails to compile if a verdict has no look.
 */
const verdictLooks: Record<Verdict, { icon: LucideIcon; tone: Tone; sentence: TextKey }> = {
  high: { icon: ArrowUp, tone: "warning", sentence: "lab_range_says_high" },
  low: { icon: ArrowDown, tone: "warning", sentence: "lab_range_says_low" },
  in: { icon: Check, tone: "success", sentence: "lab_range_says_in" },
};

interface LabValueCardProps {
  biomarker: Biomarker;
  definition: GlossaryEntry | undefined;
  /**
   * The link appears only if this is given and the value has a name, since the name is part of its
   * label. The state comes from stateOf at the moment of the click.
   */
  onMoreInfo?: (biomarker: Biomarker, state: string) => void;
}

/** One lab value, read against the laboratory's own range. */
export function LabValueCard({ biomarker, definition, onMoreInfo }: LabValueCardProps) {
  const { t } = useI18n();
  const { parametro: name, valor, unidad } = biomarker;
  const range = rangeOf(biomarker);
  const verdict = biomarkerVerdict(biomarker);
  // Without a verdict there is no look, and a range that exists is then shown plainly after its
  // label. In that template text "{range}" has no dollar sign on purpose: it stays as written, and
  // RangeText splits the text there to insert the range. With "${range}" the range would land in
  // the sentence without its left-to-right isolation.
  const look = verdict && verdictLooks[verdict];

  return (
    <li className="flex flex-col gap-3 py-5 first:pt-0 last:pb-0 md:rounded-lg md:border md:border-line md:p-5 md:first:pt-5 md:last:pb-5">
      {/* A long name or a result in words takes the next line. */}
      <div className="flex flex-wrap items-start justify-between gap-x-4 gap-y-1">
        <div className="max-w-full">
          <h3 dir="auto" title={name} className="truncate text-base font-bold">
            {name}
          </h3>
          {!range && <p className="text-xs text-muted">{t("documentanalyzer_no_range")}</p>}
        </div>
        <p dir="ltr" className="max-w-full text-xl leading-tight font-bold wrap-anywhere">
          {valor} <span className="text-sm font-semibold text-muted">{unidad}</span>
        </p>
      </div>

      {range && (
        <div className="flex items-start gap-3">
          {look && (
            <span
              aria-hidden
              className={classes(
                "mt-0.5 flex size-7 shrink-0 items-center justify-center rounded-full",
                toneLook[look.tone],
              )}
            >
              <look.icon size={16} strokeWidth={2.5} />
            </span>
          )}
          <div>
            <p className="text-sm font-semibold">
              <RangeText
                text={look ? t(look.sentence) : `${t("documentanalyzer_ref")} {range}`}
                range={range}
              />
            </p>
            <p className="mt-1 text-xs text-muted">{t("lab_range_source")}</p>
          </div>
        </div>
      )}

      <GlossaryDefinition definition={definition} />

      {(verdict === "high" || verdict === "low") && (
        <p className="rounded-md bg-info-soft px-3.5 py-3 text-xs">{t("lab_value_note")}</p>
      )}
      {onMoreInfo && name && (
        <LinkButton onClick={() => onMoreInfo(biomarker, stateOf(biomarker))} className="mt-auto -mb-2">
          {t("lab_more_info", { param: name })}
          <ChevronRight size={16} aria-hidden className="shrink-0 rtl:-scale-x-100" />
        </LinkButton>
      )}
    </li>
  );
}
