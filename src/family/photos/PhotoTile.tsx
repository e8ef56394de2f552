import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { useObjectAddress } from "@/ui/display/useObjectAddress";
import { PhotoFrame } from "@/ui/PhotoFrame";
import { type FamilyPhoto, getPicture } from "./api";

interface PhotoTileProps {
  access: BackendAccess;
  photo: FamilyPhoto;
  onDelete: () => void;
}

/** The picture is private: it is fetched with the token, and its address ends with the tile. */
export function PhotoTile({ access, photo, onDelete }: PhotoTileProps) {
  const { t } = useI18n();
  const picture = shownOf(useLoad(access, getPicture, photo.id));
  const address = useObjectAddress(picture);

  return (
    <li className="overflow-hidden rounded-lg border bg-surface shadow-sm">
      <PhotoFrame
        photo={address}
        alt={photo.caption ?? ""}
        remove={photo.mine ? { label: t("fphotos_delete"), onClick: onDelete } : undefined}
        className="aspect-square"
      />
      <div className="px-3 py-2 wrap-break-word empty:hidden">
        {photo.caption && (
          <p dir="auto" className="text-sm font-semibold">
            {photo.caption}
          </p>
        )}
        {photo.from && <p className="text-xs text-muted">{t("fphotos_from", { name: photo.from })}</p>}
      </div>
    </li>
  );
}
