import { safeWebAddress } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { useObjectAddress } from "@/ui/display/useObjectAddress";
import { FileButton } from "@/ui/fields/FileButton";
import { TextField } from "@/ui/fields/TextField";
import { PhotoFrame } from "@/ui/PhotoFrame";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { PHOTO_TYPES } from "./listing";
import type { ListingEditor } from "./useListingEditor";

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
      <PhotoFrame
        photo={shown}
        alt={t("cm_photo_alt", { n })}
        marks={
          <>
            <Badge tone="brand">{t("cm_position", { n })}</Badge>
            {slot === 0 && <Badge tone="warning">{`★ ${t("cm_main")}`}</Badge>}
          </>
        }
        remove={
          pending || saved
            ? { label: t("cm_photo_remove"), onClick: () => editor.removePhoto(slot) }
            : undefined
        }
        className="h-44 rounded-md"
      >
        {shown ? (
          "Sin imagen"
        ) : (
          <>
            <span className="font-semibold">{t("cm_photo_empty")}</span>
            {t("cm_photo_empty_hint")}
          </>
        )}
      </PhotoFrame>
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
