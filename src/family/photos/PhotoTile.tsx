import { ImageIcon, Trash2 } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { useObjectAddress } from "@/ui/display/useObjectAddress";
import { IconButton } from "@/ui/IconButton";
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
      <div className="relative grid aspect-square place-items-center bg-sunken text-faint">
        {address ? (
          <img src={address} alt={photo.caption ?? ""} className="absolute inset-0 size-full object-cover" />
        ) : (
          <ImageIcon size={32} aria-hidden />
        )}
        {photo.mine && (
          <IconButton
            icon={Trash2}
            variant="outlined"
            label={t("fphotos_delete")}
            onClick={onDelete}
            className="absolute end-1.5 top-1.5"
          />
        )}
      </div>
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
