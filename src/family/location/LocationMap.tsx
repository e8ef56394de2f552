import { useEffect, useRef, useState } from "react";
import { wantsNoMotion } from "@/core/device";
import { useI18n } from "@/i18n/useI18n";
import { MapCircle } from "@/ui/map/MapCircle";
import { MapMarker, type MapPin } from "@/ui/map/MapMarker";
import { type MapPosition, MapView, useMap } from "@/ui/map/MapView";
import type { Fix, Place, SafeZone } from "./api";
import { centreOf } from "./whereabouts";

interface LocationMapProps {
  name: string;
  fix: Fix;
  zone?: SafeZone;
  outside?: boolean;
  outdated: boolean;
  /** In metres, while the zone is being edited. */
  previewRadius?: number;
}

const ZOOM = 16;
/** A fix that is at least this exact, in metres, needs no circle. */
const EXACT = 30;
const [RED, GREEN, BLUE] = ["#dc2626", "#16a34a", "#0055ff"];

const dot: MapPin = {
  html: '<span class="block size-[22px] rounded-full border-3 border-white bg-brand shadow-md"></span>',
  size: [22, 22],
  anchor: [11, 11],
};

const positionOf = ({ lat, lng }: Place): MapPosition => [lat, lng];

export function LocationMap({ name, fix, zone, outside, outdated, previewRadius }: LocationMapProps) {
  const { t } = useI18n();
  const here = positionOf(fix);
  const [start] = useState(here);
  const centre = positionOf(centreOf(zone, fix));
  const { accuracy_m: accuracy = 0 } = fix;
  return (
    <MapView
      label={t("loc_title", { name })}
      center={start}
      zoom={ZOOM}
      zoomButtons={false}
      className="h-[48dvh] shrink-0 rounded-md border"
    >
      {zone && (
        <MapCircle center={centre} radius={zone.radius_m} color={outside ? RED : outdated ? BLUE : GREEN} />
      )}
      {previewRadius && <MapCircle dashed center={centre} radius={previewRadius} color={BLUE} />}
      {accuracy > EXACT && <MapCircle center={here} radius={accuracy} color={BLUE} />}
      <MapMarker position={here} label={name} pin={dot} />
      <Follow {...fix} />
    </MapView>
  );
}

/** Keeps the person in the middle until somebody drags the map. Zooming is no reason to lose them. */
function Follow({ lat, lng }: Place) {
  const { map } = useMap();
  const dragged = useRef(false);
  useEffect(() => {
    const letGo = () => (dragged.current = true);
    map.on("dragstart", letGo);
    return () => void map.off("dragstart", letGo);
  }, [map]);
  useEffect(() => {
    const animate = !wantsNoMotion();
    if (!dragged.current) map.setView([lat, lng], Math.max(map.getZoom(), ZOOM), { animate });
  }, [map, lat, lng]);
  return null;
}
