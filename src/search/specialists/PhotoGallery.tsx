/*
 * Shows photos one at a time, with arrows, a counter and a row of thumbnails to move between them.
 * Its only state is the index of the current photo, which the arrows and thumbnails set and the
 * large picture, counter and pressed thumbnail read. A single photo is shown without any controls,
 * and an empty list renders nothing.
 */
import { ChevronLeft, ChevronRight } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { IconButton } from "@/ui/IconButton";
import { SafeImage } from "@/ui/SafeImage";

interface PhotoGalleryProps {
  photos: readonly string[];
  /** Whose photos they are. */
  name: string;
}

/** One photo at a time, shown whole over a blurred copy of itself. */
export function PhotoGallery({ photos, name }: PhotoGalleryProps) {
  const { t } = useI18n();
  // Counts from 0; the counter and the labels add 1.
  const [current, setCurrent] = useState(0);
  // Stands after the hooks, which React needs in the same order at each render, and before
  // `photos[current]`, which an empty list couldn't answer.
  if (photos.length === 0) return null;

  // Shared by both layers, so they show the same photo: the blurred one fills the frame and has an
  // empty `alt`, so that it isn't read out twice.
  const shown = { sources: [photos[current]], referrerPolicy: "no-referrer" } as const;
  // Goes round at both ends. Adding the length keeps the remainder from turning negative: with 5
  // photos, back from 0 is (0 - 1 + 5) % 5 = 4, and forward from 4 is (4 + 1 + 5) % 5 = 0.
  const step = (by: number) => setCurrent((current + by + photos.length) % photos.length);
  // Thumbnails are keyed by their place in the list, as the same address may occur twice.
  return (
    <div className="space-y-2">
      <div className="relative aspect-video overflow-hidden rounded-xl bg-navy">
        <SafeImage
          {...shown}
          alt=""
          className="absolute size-full scale-110 object-cover blur-xl brightness-50"
        />
        <SafeImage
          {...shown}
          alt={`${t("esp_photo")} ${current + 1} · ${name}`}
          className="absolute size-full object-scale-down"
        />
        {photos.length > 1 && (
          <div className="absolute inset-0 flex items-center justify-between p-2">
            <IconButton
              icon={ChevronLeft}
              mirrored
              variant="outlined"
              label={t("esp_photo_prev")}
              onClick={() => step(-1)}
            />
            <span
              dir="ltr"
              className="self-end rounded-full bg-navy px-3 py-1 text-xs font-semibold text-white"
            >
              {current + 1} / {photos.length}
            </span>
            <IconButton
              icon={ChevronRight}
              mirrored
              variant="outlined"
              label={t("esp_photo_next")}
              onClick={() => step(1)}
            />
          </div>
        )}
      </div>
      {photos.length > 1 && (
        <div className="flex gap-2 overflow-x-auto p-1">
          {photos.map((photo, place) => (
            <button
              key={place}
              type="button"
              aria-label={`${t("esp_photo")} ${place + 1}`}
              aria-pressed={place === current}
              onClick={() => setCurrent(place)}
              className="h-14 w-20 shrink-0 overflow-hidden rounded-md bg-sunken ring-brand aria-pressed:ring-3"
            >
              <SafeImage
                sources={[photo]}
                alt={`${t("esp_photo")} ${place + 1}`}
                loading="lazy"
                referrerPolicy="no-referrer"
                className="size-full object-cover"
              />
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
