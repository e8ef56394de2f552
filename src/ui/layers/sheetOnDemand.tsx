import { type ComponentType, useEffect, useEffectEvent } from "react";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { onDemand } from "@/session/onDemand";
import { ErrorBoundary } from "./ErrorBoundary";

interface SheetProps {
  onClose: () => void;
}

/**
 * A sheet whose code is fetched when somebody first opens it. One that can't be fetched or drawn
 * is closed again; the page beneath and what was typed there stay.
 */
export function sheetOnDemand<Props extends SheetProps>(
  load: () => Promise<ComponentType<Props>>,
): ComponentType<Props> {
  const Sheet = onDemand(load, null);
  return (props) => (
    <ErrorBoundary fallback={() => <SheetFailed onClose={props.onClose} />}>
      <Sheet {...props} />
    </ErrorBoundary>
  );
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
