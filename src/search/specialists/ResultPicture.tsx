import { Hospital } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";
import { SafeImage } from "@/ui/SafeImage";
import type { DoctorSearchResult } from "./api";
import { KIND_SYMBOLS, kindOf, photosOf } from "./results";

interface ResultPictureProps {
  result: DoctorSearchResult;
  alt: string;
  /** In place of the kind's own, without a photo. */
  symbol?: string;
}

const tile = "flex size-16 shrink-0 flex-col items-center justify-center rounded-lg sm:size-20";

/** A doctor's first photo; a tile of the result's kind for clinics, and where there is none. */
export function ResultPicture({ result, alt, symbol }: ResultPictureProps) {
  const { t } = useI18n();
  const kind = kindOf(result);
  if (kind === "clinic") {
    return (
      <span className={classes(tile, toneLook.success, "text-xs font-semibold")}>
        <Hospital size={24} aria-hidden />
        {t("esp_clinic")}
      </span>
    );
  }
  return (
    <SafeImage
      sources={photosOf(result).slice(0, 1)}
      alt={alt}
      loading="lazy"
      referrerPolicy="no-referrer"
      className={classes(tile, "bg-sunken object-cover")}
      fallback={
        <span
          aria-hidden
          className={classes(tile, toneLook[kind === "platform" ? "brand" : "neutral"], "text-3xl")}
        >
          {symbol ?? KIND_SYMBOLS[kind]}
        </span>
      }
    />
  );
}
