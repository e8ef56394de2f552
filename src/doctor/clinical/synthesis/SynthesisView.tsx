import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { tabStopWhenScrolling } from "@/ui/display/tabStop";
import { IconTile } from "@/ui/IconTile";
import type { SynthesisMode, SynthesisResult } from "./api";
import { Citation } from "./Citation";
import { SynthesisReferenceItem } from "./SynthesisReferenceItem";
import { paragraphsOf, SynthesisModes, sourceLabels } from "./synthesis";

/** Waits a moment: the progress list above is going away. */
function scrollToSummary(section: HTMLElement | null) {
  const timer = setTimeout(() => section?.scrollIntoView({ behavior: "smooth", block: "start" }), 150);
  return () => clearTimeout(timer);
}

export function SynthesisView({ kind, ...result }: SynthesisResult & { kind: SynthesisMode }) {
  const { t } = useI18n();
  const { icon, title } = SynthesisModes[kind];
  const { references = [] } = result;

  return (
    <section ref={scrollToSummary} className="mt-2 grid scroll-mt-24 items-start gap-4 lg:grid-cols-3">
      <header className="col-span-full flex flex-wrap items-center gap-2">
        <h2 className="me-auto flex items-center gap-3 text-lg font-bold">
          <IconTile icon={icon} />
          {t(title)}
        </h2>
        {sourceLabels(result).map((label) => (
          <Badge key={label} tone="teal">
            {label}
          </Badge>
        ))}
      </header>
      <Card className="min-w-0 space-y-4 p-5 sm:p-6 lg:col-span-2">
        {paragraphsOf(result).map((pieces, place) => (
          <p key={place} dir="auto" className="leading-relaxed wrap-break-word whitespace-pre-line">
            {pieces.map((piece, place) =>
              typeof piece === "number" ? <Citation key={place} number={piece} /> : piece,
            )}
          </p>
        ))}
        <p className="rounded-md bg-sunken p-3 text-xs text-muted">{t("srch_synth_note")}</p>
      </Card>
      <Card className="min-w-0 overflow-hidden">
        <h3 className="border-b border-line px-5 py-4 font-bold">
          {t("srch_synth_refs", { count: references.length })}
        </h3>
        {references.length === 0 && <p className="p-5 text-sm text-muted">{t("srch_synth_empty")}</p>}
        <ol ref={tabStopWhenScrolling} className="max-h-[34rem] divide-y divide-line overflow-y-auto">
          {references.map((reference, place) => (
            <SynthesisReferenceItem key={place} number={place + 1} reference={reference} />
          ))}
        </ol>
      </Card>
    </section>
  );
}
