import { ArrowLeft, Brain, Flame, Gamepad2 } from "lucide-react";
import { type ReactNode, useState } from "react";
import { type BackendAccess, isRefusal } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { kioskDocSection } from "@/session/kioskDocument";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { tabStopWhenScrolling } from "@/ui/display/tabStop";
import { IconButton } from "@/ui/IconButton";
import { IconTile } from "@/ui/IconTile";
import { useBackHandler } from "@/ui/layers/backHandlers";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { Overlay } from "@/ui/layers/Overlay";
import { type GameType, getGameHistory, recordGameSession } from "./games/api";
import { GameList } from "./games/GameList";
import { MemoryDigitsGame } from "./games/MemoryDigitsGame";
import { PairsGame } from "./games/PairsGame";
import { SpeedMathGame } from "./games/SpeedMathGame";

interface CognitiveGamesModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
}

const GameScreens = { memory_digits: MemoryDigitsGame, speed_math: SpeedMathGame, pattern_match: PairsGame };

/** Three short games for the mind, with what has been reached in them. */
export function CognitiveGamesModal({ isOpen, ...props }: CognitiveGamesModalProps) {
  // Each opening starts with the list; a game that was left is gone.
  return isOpen && <OpenGames {...props} />;
}

function OpenGames({ onClose, ...access }: Omit<CognitiveGamesModalProps, "isOpen">) {
  const { t } = useI18n();
  const loaded = useLoad(access, getGameHistory);
  const [selected, setSelected] = useState<GameType>();
  const history = shownOf(loaded);
  const Game = selected && GameScreens[selected];
  const backToList = () => setSelected(undefined);

  // A score that could not be kept spoils no game: nothing is told.
  const record = useAction(access, recordGameSession, {
    repeat: "parallel",
    failure: () => "",
    reload: loaded.reload,
    onFailed: (error) => isRefusal(error) && loaded.reload(),
  });

  const body = Game ? (
    <Game onFinish={(...result) => void record.run(selected, ...result)} onBack={backToList} />
  ) : (
    <GameList history={history} onSelect={setSelected} />
  );
  const title = t("patienthome_mente_activa");
  const subtitle = t("cognitivegamesmoda_ejercicios_diarios_breves_de_memoria_cal");
  const backLabel = t("cognitivegamesmoda_volver_a_lista_de_juegos");
  /** A game needs all of a small screen. */
  const whenRoomy = Game && "max-sm:hidden";
  const badge = <Badge tone="brand">{t("cognitivegamesmoda_gimnasio_cognitivo")}</Badge>;
  const streak = history && (
    <Badge tone="warning" icon={Flame}>
      {t(history.streak_days === 1 ? "games_streak_one" : "games_streak_many", {
        count: history.streak_days,
      })}
    </Badge>
  );

  if (kioskDocSection) {
    return (
      <KioskLayer label={title} onClose={onClose}>
        <header className="flex flex-wrap items-center gap-x-3 gap-y-1 border-b border-line bg-surface px-4 py-3">
          {Game && <IconButton icon={ArrowLeft} label={backLabel} mirrored onClick={backToList} />}
          <IconTile icon={Brain} className="max-sm:hidden" />
          <h1 className="text-lg font-bold">{title}</h1>
          <span className={whenRoomy}>{badge}</span>
          <span className={classes("ms-auto", whenRoomy)}>{streak}</span>
          <p className={classes("basis-full text-xs text-muted", whenRoomy)}>{subtitle}</p>
        </header>
        {/* Unlike a page's, this header covers nothing that is scrolled to. */}
        <div ref={tabStopWhenScrolling} className="min-h-0 flex-1 overflow-y-auto overscroll-contain p-4">
          {body}
        </div>
      </KioskLayer>
    );
  }
  return (
    <FullScreenPage
      maxWidth="5xl"
      onClose={onClose}
      title={title}
      subtitle={<span className={whenRoomy}>{subtitle}</span>}
      icon={<Gamepad2 size={20} aria-hidden />}
      actions={streak && <span className="max-sm:hidden">{streak}</span>}
      bodyClassName="flex flex-col gap-4"
    >
      <div className="@container flex min-h-12 flex-wrap items-center gap-2">
        {Game && (
          <Button variant="soft" size="sm" className="min-h-12 shrink-0" onClick={backToList}>
            <ArrowLeft size={16} aria-hidden className="shrink-0 rtl:-scale-x-100" />
            {backLabel}
          </Button>
        )}
        <span className={classes("flex", Game && "@max-xs:hidden")}>{badge}</span>
        {/* Beside the title a phone has no room for it. */}
        {!Game && <span className="ms-auto sm:hidden">{streak}</span>}
      </div>
      {body}
    </FullScreenPage>
  );
}

interface KioskLayerProps {
  label: string;
  onClose: () => void;
  children: ReactNode;
}

/** In a kiosk's document view the device's own back button is the way out, and there is no history to go back in. */
function KioskLayer({ label, onClose, children }: KioskLayerProps) {
  useBackHandler(true, onClose);
  return (
    <Overlay
      zIndex={LAYER.page}
      role="region"
      aria-label={label}
      className="fixed inset-0 flex animate-fade-in flex-col bg-canvas outline-none"
    >
      {children}
    </Overlay>
  );
}
