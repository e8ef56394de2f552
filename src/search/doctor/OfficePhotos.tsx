import { safeWebAddress } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";

export function OfficePhotos({ photos = [] }: { photos?: readonly string[] }) {
  const { t } = useI18n();
  const shown = photos.filter(Boolean);
  if (shown.length === 0) return null;
  return (
    <TitledCard className="text-sm" title={t("detail_office_photos")}>
      <div className="grid grid-cols-2 gap-3 sm:grid-cols-3">
        {shown.map((photo, place) => (
          <ExternalLink key={place} href={safeWebAddress(photo, location.origin)} className="rounded-lg">
            <img
              src={photo}
              alt={t("gpe_photo_alt", { n: place + 1 })}
              loading="lazy"
              referrerPolicy="no-referrer"
              className="aspect-4/3 w-full rounded-lg bg-sunken object-cover"
            />
          </ExternalLink>
        ))}
      </div>
    </TitledCard>
  );
}
