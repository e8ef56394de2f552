import { MapPinOff } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { DoctorListing } from "@/listing/doctorListing";
import { DoctorLocationMap } from "@/listing/location/DoctorLocationMap";
import { positionOf } from "@/listing/location/points";

export function PracticeMap({ doctor: { address, lat, lng } }: { doctor: DoctorListing }) {
  const { t } = useI18n();
  return (
    <div className="grid min-h-60 overflow-hidden rounded-xl border border-line bg-sunken">
      {positionOf(lat, lng) ? (
        <DoctorLocationMap readOnly address={address} lat={lat} lng={lng} />
      ) : (
        <p className="flex flex-col items-center justify-center gap-3 p-6 text-center text-sm text-muted">
          <MapPinOff size={28} aria-hidden />
          {t("detail_map_pending")}
        </p>
      )}
    </div>
  );
}
