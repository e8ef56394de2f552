import { useRef } from "react";
import { directionsUrl } from "@/core/directions";
import { notify } from "@/core/notify";
import { openLate, openOutside } from "@/core/sharing";
import { useI18n } from "@/i18n/useI18n";
import type { MapPosition } from "@/ui/map/MapView";
import { useLocator } from "../places/useLocator";

/**
 * Opens the way to a practice, from where the device is if it says so. Browsers block a window that opens
 * long after the press: the outcome is kept, so that the next press opens at once.
 */
export function useDirections(destination: MapPosition | string) {
  const { t } = useI18n();
  const outcome = useRef<{ origin?: MapPosition }>(undefined);

  function openFrom(origin?: MapPosition) {
    outcome.current = { origin };
    if (!openLate(directionsUrl(destination, origin))) notify(t("ready_press_again"));
  }

  const { locate, locating } = useLocator({ onFound: openFrom, onFailed: () => openFrom() });
  return {
    locating,
    open: () =>
      outcome.current
        ? openOutside(directionsUrl(destination, outcome.current.origin))
        : void locate({ enableHighAccuracy: true, timeout: 8000 }),
  };
}
