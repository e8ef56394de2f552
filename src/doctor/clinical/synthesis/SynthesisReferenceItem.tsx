import { BadgeCheck } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { OriginalLink } from "../literature/OriginalLink";
import type { SynthesisReference } from "./api";
import { referenceAnchor } from "./synthesis";

export function SynthesisReferenceItem({
  number,
  reference,
}: {
  number: number;
  reference: SynthesisReference;
}) {
  const { t } = useI18n();
  const { title, source, year, verified, abstract, _final_url } = reference;
  return (
    <li
      id={referenceAnchor(number)}
      tabIndex={-1}
      className="flex gap-2 px-5 py-4 text-sm outline-none focus:bg-brand-soft"
    >
      <span className="font-bold text-brand">[{number}]</span>
      <div className="min-w-0 flex-1 space-y-1">
        <h4 dir="auto" className="font-semibold wrap-break-word">
          {title || t("srch_untitled")}
        </h4>
        <p className="flex flex-wrap gap-x-3 text-xs text-muted">
          <bdi>{[source, year].filter(Boolean).join(" · ")}</bdi>
          {verified && (
            <span className="flex items-center gap-1 font-semibold text-success">
              <BadgeCheck size={14} aria-hidden />
              {t("srch_synth_verified")}
            </span>
          )}
        </p>
        <p dir="auto" className="line-clamp-3 text-xs text-muted">
          {abstract}
        </p>
        <OriginalLink address={_final_url} />
      </div>
    </li>
  );
}
