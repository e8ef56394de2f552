import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { IconTile } from "@/ui/IconTile";

interface GameIntroProps {
  glyph: string;
  title: string;
  text: string;
  startLabel: string;
  onStart: () => void;
}

/** What a game asks for, before its clock starts. */
export function GameIntro({ glyph, title, text, startLabel, onStart }: GameIntroProps) {
  return (
    <div className="flex flex-col items-center gap-5 py-6 text-center">
      <GameGlyph>{glyph}</GameGlyph>
      <h2 className="text-2xl font-bold text-balance">{title}</h2>
      <p className="max-w-md text-pretty text-muted">{text}</p>
      <Button size="lg" className="mt-2 min-h-16 w-full max-w-sm" onClick={onStart}>
        {startLabel}
      </Button>
    </div>
  );
}

export function GameGlyph({ children }: { children: string }) {
  return (
    <span aria-hidden dir="ltr" className="w-fit text-4xl font-extrabold tracking-wide text-brand">
      {children}
    </span>
  );
}

/** The running figures of a game, each with its name. */
export function GameStatus({ figures }: { figures: { name?: string; value: ReactNode }[] }) {
  return (
    <p className="flex flex-wrap justify-between gap-x-4 rounded-lg bg-sunken px-4 py-2.5 text-sm font-semibold sm:text-base">
      {figures.map(({ name, value }, position) => (
        <span key={position}>
          {name && <span className="text-muted">{name} </span>}
          <bdi className="tabular-nums">{value}</bdi>
        </span>
      ))}
    </p>
  );
}

/** "1 / 6" keeps its order between Arabic words. */
export const ofTotal = (reached: number, total: number) => (
  <span dir="ltr">
    {reached} / {total}
  </span>
);

interface GameOverProps {
  icon: LucideIcon;
  title: string;
  text: ReactNode;
  againLabel: string;
  onAgain: () => void;
  onBack: () => void;
}

/** Every game ends well: with what was reached, and another try. */
export function GameOver({ icon, title, text, againLabel, onAgain, onBack }: GameOverProps) {
  const { t } = useI18n();
  return (
    <div role="status" className="flex animate-arrive flex-col items-center gap-4 py-6 text-center">
      <IconTile icon={icon} size="lg" tone="success" />
      <h2 className="text-2xl font-bold text-balance">{title}</h2>
      <p className="text-lg text-pretty">{text}</p>
      <div className="mt-3 flex w-full max-w-sm flex-col gap-3">
        <Button size="lg" className="min-h-16" onClick={onAgain}>
          {againLabel}
        </Button>
        <Button size="lg" variant="secondary" className="min-h-16" onClick={onBack}>
          {t("cognitivegamesmoda_volver_al_menu")}
        </Button>
      </div>
    </div>
  );
}
