import { type ComponentType, useEffect, useEffectEvent, useState } from "react";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { onDemand } from "@/session/onDemand";
import { ErrorBoundary } from "./ErrorBoundary";

interface SheetProps {
  /** Given by a sheet that stays mounted while it is closed. */
  isOpen?: boolean;
  onClose: () => void;
}

/**
 * A sheet whose code is fetched when somebody first opens it. One that can't be fetched or drawn
 * is closed again; the page beneath and what was typed there stay, and the next opening tries anew.
 */
export function sheetOnDemand<Props extends SheetProps>(
  load: () => Promise<ComponentType<Props>>,
): ComponentType<Props> {
  const Sheet = onDemand(load, null);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each sheet, when its table is read
  return function SheetOnDemand(props: Props) {
    const isOpen = props.isOpen ?? true;
    const [{ wasOpen, openings }, setSeen] = useState({ wasOpen: false, openings: 0 });
    if (isOpen !== wasOpen) setSeen({ wasOpen: isOpen, openings: openings + Number(isOpen) });
    if (openings === 0) return null;
    return (
      <ErrorBoundary place={openings} fallback={() => isOpen && <SheetFailed onClose={props.onClose} />}>
        <Sheet {...props} />
      </ErrorBoundary>
    );
  };
}

function SheetFailed({ onClose }: SheetProps) {
  const { t } = useI18n();
  const giveUp = useEffectEvent(() => {
    notify(t("server_connection_error"), "error");
    onClose();
  });
  useEffect(() => giveUp(), []);
  return null;
}
