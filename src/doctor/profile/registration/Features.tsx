import type { LucideIcon } from "lucide-react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { IconTile } from "@/ui/IconTile";

export type Feature = readonly [icon: LucideIcon, title: TextKey, text: TextKey];

/** What TELAU offers a doctor, a card for each thing. */
export function Features({ features, className }: { features: readonly Feature[]; className?: string }) {
  const { t } = useI18n();
  return (
    <ul className={classes("grid gap-3", className)}>
      {features.map(([icon, title, text]) => (
        <li key={title} className="flex gap-3 rounded-lg border border-line bg-surface p-3.5">
          <IconTile icon={icon} tone="teal" />
          <p className="min-w-0 text-xs text-muted">
            <strong className="block text-sm leading-snug text-ink">{t(title)}</strong>
            {t(text)}
          </p>
        </li>
      ))}
    </ul>
  );
}
