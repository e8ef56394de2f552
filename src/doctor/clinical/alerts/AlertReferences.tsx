import { useI18n } from "@/i18n/useI18n";
import { StepNumber } from "@/ui/StepNumber";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { AlertReference } from "./api";

export function AlertReferences({ references }: { references: AlertReference[] }) {
  const { t } = useI18n();
  if (references.length === 0) return null;
  return (
    <section>
      <h3 className="mb-2 text-sm font-bold">
        {t("medalerts_sources_verified", { count: references.length })}
      </h3>
      <ol className="grid gap-2 md:grid-cols-2">
        {references.map(({ url, title, authors, source }, place) => (
          <li
            key={place}
            className="min-w-0 rounded-md border border-line bg-surface has-[a:hover]:border-brand"
          >
            <ExternalLink href={url} title={title} className="block rounded-md no-underline!">
              <span className="flex items-center gap-3 px-3 py-2.5">
                <StepNumber number={place + 1} />
                <span dir="auto" className="min-w-0 *:block *:truncate">
                  <span className="text-sm font-semibold">{title || t("srch_untitled")}</span>
                  <span className="text-xs font-normal text-muted">{authors || source}</span>
                </span>
              </span>
            </ExternalLink>
          </li>
        ))}
      </ol>
    </section>
  );
}
