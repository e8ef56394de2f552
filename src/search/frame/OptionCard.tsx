/*
 * Draws a landing-page card with a numbered title, a text, some points beside a picture, and a
 * button. Callers pass text keys, and the card translates them when it is drawn. It keeps no
 * state: a press on the button goes straight to `onSelect`.
 */
import { ArrowRight, CircleCheck } from "lucide-react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { SafeImage } from "@/ui/SafeImage";
import { StepNumber } from "@/ui/StepNumber";

interface OptionCardProps {
  number: number;
  /**
   * Also the alternative text of the picture.
   */
  title: TextKey;
  text: TextKey;
  /**
   * Each key doubles as the React key of its list item, so none may appear twice in one card.
   */
  points: readonly TextKey[];
  picture: string;
  action: TextKey;
  /**
   * Called without the click event, so that a handler with an optional parameter doesn't receive
   * the event in its place.
   */
  onSelect: () => void;
}

/** One of the two searches, on the landing page. */
export function OptionCard({ number, title, text, points, picture, action, onSelect }: OptionCardProps) {
  const { t } = useI18n();
  return (
    <Card className="flex flex-col gap-4 p-5 sm:p-6">
      <div className="flex items-start gap-3">
        <StepNumber number={number} />
        <div className="min-w-0">
          <h2 className="text-lg font-bold text-balance">{t(title)}</h2>
          <p className="mt-1 text-sm text-muted">{t(text)}</p>
        </div>
      </div>
      <div className="mt-auto flex items-center gap-3">
        <ul className="flex-1 space-y-2.5 text-sm font-medium">
          {points.map((point) => (
            <li key={point} className="flex gap-2.5">
              <CircleCheck size={20} aria-hidden className="mt-px shrink-0 text-teal" />
              {t(point)}
            </li>
          ))}
        </ul>
        <SafeImage
          sources={[picture]}
          alt={t(title)}
          width={560}
          height={420}
          className="h-auto w-[32%] max-w-44 rounded-lg sm:w-2/5"
        />
      </div>
      <Button size="lg" onClick={() => onSelect()}>
        {t(action)}
        <ArrowRight size={18} aria-hidden className="shrink-0 rtl:-scale-x-100" />
      </Button>
    </Card>
  );
}
