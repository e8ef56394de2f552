/*
 * Lays out labelled numbers as a wrapping row of cards, writing each number in the style of the
 * reader's locale.
 */
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";

interface FiguresProps {
  /** A figure that is not known yet shows a dash. */
  figures: [label: string, value: number | undefined][];
}

/**
 * The label is also the React key, so labels must differ within one call. A value of 0 prints as
 * 0.
 */
export function Figures({ figures }: FiguresProps) {
  const { locale } = useI18n();
  return (
    <div className="flex flex-wrap gap-3">
      {figures.map(([label, value]) => (
        <Card key={label} className="flex-1 basis-24 p-4">
          <dl className="space-y-1">
            <dt className="text-xs font-semibold text-muted">{label}</dt>
            <dd className="text-xl font-bold tracking-tight tabular-nums sm:text-2xl">
              {value?.toLocaleString(locale) ?? "–"}
            </dd>
          </dl>
        </Card>
      ))}
    </div>
  );
}
