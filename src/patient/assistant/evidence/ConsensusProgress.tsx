/*
 * Shows a waiting message and a bar of three parts while an answer is prepared. Both follow the
 * stage last reported, and the bar is hidden from screen readers because the status line already
 * tells it in words.
 */
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { Spinner } from "@/ui/Spinner";
import type { ConsensusProgress as Progress } from "./api";

const stages = ["search", "read", "write"];
const stageTexts: Record<string, TextKey> = { read: "cons_stage_read", write: "cons_stage_write" };

interface ConsensusProgressProps {
  progress: Progress | undefined;
  forPatient: boolean;
}

/** Where the backend stands in the half minute that it takes. */
export function ConsensusProgress({ progress, forPatient }: ConsensusProgressProps) {
  const { t } = useI18n();
  // Before the first report the search counts as current. During "read", index 1, the first two
  // parts are filled and the second pulses; a stage outside the list gives -1 and fills none.
  const current = stages.indexOf(progress?.stage ?? "search");
  // The search has no entry in the table, so it falls through to the searching text below.
  const text = stageTexts[progress?.stage ?? ""];
  const searching = forPatient ? "pcons_loading" : "consensusmetermoda_consultando_bases_de_datos_de_pubmed";
  return (
    <section className="space-y-4 py-4 text-center">
      <p role="status" className="flex items-center justify-center gap-3 text-base font-semibold">
        <Spinner className="text-brand" />
        {text ? t(text, { n: progress?.count }) : t(searching)}
      </p>
      <div aria-hidden className="mx-auto flex max-w-sm gap-2">
        {stages.map((stage, index) => (
          <span
            key={stage}
            className={classes(
              "h-2 flex-1 rounded-full transition-colors duration-500",
              index > current ? "bg-sunken" : "bg-brand",
              index === current && "animate-pulse",
            )}
          />
        ))}
      </div>
      <p className="text-sm text-balance text-muted">{t("cons_loading_hint")}</p>
    </section>
  );
}
