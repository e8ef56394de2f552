import { Image, ImageOff, Trash2 } from "lucide-react";
import { safeWebAddress } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { useObjectAddress } from "@/ui/display/useObjectAddress";
import { FileButton } from "@/ui/fields/FileButton";
import { TextField } from "@/ui/fields/TextField";
import { IconButton } from "@/ui/IconButton";
import { SafeImage } from "@/ui/SafeImage";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { PHOTO_TYPES } from "./listing";
import type { ListingEditor } from "./useListingEditor";

const blank =
  "flex size-full flex-col items-center justify-center gap-1 px-3 pt-8 text-center text-xs text-muted";

export function ListingPhotoSlot({ slot, editor }: { slot: number; editor: ListingEditor }) {
  const { t } = useI18n();
  const pending = editor.draft.pending[slot];
  const saved = editor.draft.saved[slot] ?? "";
  const typed = !pending ? saved : "url" in pending ? pending.url : "";
  const webAddress = safeWebAddress(typed);
  const shown = useObjectAddress(pending && "file" in pending ? pending.file : undefined) ?? webAddress;
  const n = slot + 1;

  return (
    <li className="flex flex-col gap-3 rounded-lg border border-line p-3">
      <div className="relative h-44 overflow-hidden rounded-md bg-sunken">
        {shown ? (
          <SafeImage
            sources={[shown]}
            alt={t("cm_photo_alt", { n })}
            referrerPolicy="no-referrer"
            className="size-full object-cover"
            fallback={
              <p className={blank}>
                <ImageOff size={28} aria-hidden />
                Sin imagen
              </p>
            }
          />
        ) : (
          <p className={blank}>
            <Image size={28} aria-hidden />
            <span className="font-semibold">{t("cm_photo_empty")}</span>
            {t("cm_photo_empty_hint")}
          </p>
        )}
        <div className="absolute start-2 end-16 top-2 flex flex-wrap gap-1">
          <Badge tone="brand">{t("cm_position", { n })}</Badge>
          {slot === 0 && <Badge tone="warning">{`★ ${t("cm_main")}`}</Badge>}
        </div>
        {(pending || saved) && (
          <IconButton
            variant="outlined"
            icon={Trash2}
            label={t("cm_photo_remove")}
            onClick={() => editor.removePhoto(slot)}
            className="absolute end-2 top-2"
          />
        )}
      </div>
      <TextField
        label={t("cm_photo_label", { n })}
        note={t(pending ? "cm_photo_pending" : saved ? "cm_photo_saved" : "cm_photo_slot_free")}
        aria-label={`${t("cm_photo_label", { n })} ${t("cm_link_ph")}`}
        placeholder={t("cm_link_ph")}
        dir="ltr"
        inputMode="url"
        value={typed}
        onChange={(url) => editor.typePhoto(slot, url)}
      />
      <FileButton size="sm" accept={PHOTO_TYPES.join(",")} onPick={(file) => editor.choosePhoto(slot, file)}>
        {t("cm_upload")}
      </FileButton>
      {webAddress && (
        <ExternalLink href={webAddress} className="py-1 text-center text-xs">
          {t("cm_photo_open")}
        </ExternalLink>
      )}
    </li>
  );
}
