import { useI18n } from "@/i18n/useI18n";
import { DoctorLocationMap } from "@/listing/location/DoctorLocationMap";
import { positionOf } from "@/listing/location/points";
import { Badge } from "@/ui/Badge";
import { Notice } from "@/ui/Notice";
import { TitledCard } from "@/ui/TitledCard";
import type { ListingForm } from "./listing";

interface MapCardProps {
  form: ListingForm;
  onChange: (fields: Partial<ListingForm>) => void;
}

export function MapCard({ form, onChange }: MapCardProps) {
  const { t } = useI18n();
  const position = positionOf(form.latitude, form.longitude);
  return (
    <TitledCard
      title={t("cm_map_title")}
      subtitle={t("cm_map_hint")}
      end={position && <Badge>{`Lat: ${position[0].toFixed(5)} · Lng: ${position[1].toFixed(5)}`}</Badge>}
    >
      <DoctorLocationMap
        latitude={position?.[0]}
        longitude={position?.[1]}
        address={form.formatted_address}
        city={form.city}
        country=""
        preciseCoords
        height="20rem"
        onChange={({ lat, lng }) => onChange({ latitude: String(lat), longitude: String(lng) })}
      />
      {!position && <Notice tone="warning">{t("cm_map_missing")}</Notice>}
    </TitledCard>
  );
}
