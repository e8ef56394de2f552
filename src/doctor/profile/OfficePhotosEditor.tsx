import { Images } from "lucide-react";
import { useState } from "react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { TitledCard } from "@/ui/TitledCard";
import { CameraCaptureModal } from "./camera/CameraCaptureModal";
import { listOfficePhotos, placeOfficePhoto } from "./practiceListing/api";
import { PhotoSlot } from "./practiceListing/PhotoSlot";
import { absoluteMediaUrl } from "./professionalProfile";

const POSITIONS = [1, 2, 3];

/** Three photos of the practice. Every change is stored at once. */
export function OfficePhotosEditor(access: BackendAccess) {
  const { t } = useI18n();
  const photos = useLoad(access, listOfficePhotos);
  const [cameraFor, setCameraFor] = useState<number>();
  const place = useAction(access, placeOfficePhoto, {
    failure: "gpe_photo_error",
    onDone: (all, _position, file) => {
      photos.replace(all);
      if (file) notify(t("gpe_photo_saved"), "info");
    },
    recheck: photos.refresh,
  });

  return (
    <TitledCard icon={Images} title={t("gpe_photos_title")} subtitle={t("gpe_photos_hint")}>
      {photos.status === "loading" && <LoadingState />}
      {photos.status === "failed" && <LoadFailed onRetry={photos.reload} />}
      {photos.status === "ready" && (
        <div className="grid grid-cols-1 gap-4 sm:grid-cols-3">
          {POSITIONS.map((position) => (
            <PhotoSlot
              key={position}
              position={position}
              photo={absoluteMediaUrl(
                photos.data.find((photo) => Number(photo.position) === position)?.photo_url,
                access.apiUrl,
              )}
              running={place.pending[0]?.[0]}
              onFile={(file) => place.run(position, file)}
              onCamera={() => setCameraFor(position)}
              onRemove={() => place.run(position)}
            />
          ))}
        </div>
      )}
      <CameraCaptureModal
        isOpen={cameraFor !== undefined}
        title={t("gpe_photo_camera_title")}
        subtitle={t("gpe_photo_camera_subtitle")}
        fileName="consulta"
        onCapture={({ file }) => place.run(cameraFor!, file)}
        onClose={() => setCameraFor(undefined)}
      />
    </TitledCard>
  );
}
