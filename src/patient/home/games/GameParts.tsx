import type { LucideIcon } from "lucide-react";
import type { ComponentProps, ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { IconTile } from "@/ui/IconTile";

interface GameStageProps extends ComponentProps<"div"> {
  children: ReactNode;
}

/** What a game shows at a time. On a low screen its buttons would begin below the edge: it comes into view whole. */
export function GameStage({ className, ...rest }: GameStageProps) {
  return (
    <div
      ref={bringIntoView}
      className={classes("mx-auto flex w-full max-w-lg scroll-mt-3 scroll-mb-3 flex-col gap-4", className)}
      {...rest}
    />
  );
}

interface GameIntroProps {
  /** The game's running figures, where they show all the time. */
  status?: ReactNode;
  glyph: string;
  title: string;
  text: string;
  startLabel: string;
  onStart: () => void;
}

/** What a game asks for, before its clock starts. */
export function GameIntro({ status, glyph, title, text, startLabel, onStart }: GameIntroProps) {
  return (
    <GameStage className="animate-arrive items-center py-6 text-center">
      {status}
      <GameGlyph>{glyph}</GameGlyph>
      <h2 className="text-2xl font-bold text-balance">{title}</h2>
      <p className="text-pretty text-muted">{text}</p>
      <Button size="lg" className="mt-3 min-h-16 w-full max-w-sm" onClick={onStart}>
        {startLabel}
      </Button>
    </GameStage>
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
    <div className="@container w-full">
      <p className="flex flex-wrap justify-between gap-x-3 rounded-lg bg-sunken px-3 py-2.5 text-[clamp(0.75rem,5cqw,1.0625rem)] font-semibold">
        {figures.map(({ name, value }, position) => (
          <span key={position}>
            {name && <span className="text-muted">{name} </span>}
            <bdi className="tabular-nums">{value}</bdi>
          </span>
        ))}
      </p>
    </div>
  );
}

/** "1 / 6" keeps its order between Arabic words. */
export const ofTotal = (reached: number, total: number) => (
  <span dir="ltr">
    {reached} / {total}
  </span>
);

interface GameOverProps {
  status?: ReactNode;
  icon: LucideIcon;
  title: string;
  text: ReactNode;
  againLabel: string;
  onAgain: () => void;
  onBack: () => void;
}

/** Every game ends well: with what was reached, and another try. */
export function GameOver({ status, icon, title, text, againLabel, onAgain, onBack }: GameOverProps) {
  const { t } = useI18n();
  return (
    <GameStage role="status" className="animate-arrive items-center py-6 text-center">
      {status}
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
    </GameStage>
  );
}
