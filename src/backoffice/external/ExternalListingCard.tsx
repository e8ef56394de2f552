import { Globe, Hospital, MapPin, Pencil, Trash2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { positionOf } from "@/listing/location/points";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { IconTile } from "@/ui/IconTile";
import { SafeImage } from "@/ui/SafeImage";
import type { ExternalDoctorListing } from "./listing";

interface ExternalListingCardProps {
  record: ExternalDoctorListing;
  edited: boolean;
  deleting: boolean;
  /** It is being read for the form. */
  opening: boolean;
  /** Whatever is in the form: its photos are still on their way, and the list holds the values of before. */
  saving: boolean;
  onEdit: () => void;
  onDelete: () => void;
}

export function ExternalListingCard({
  record,
  edited,
  deleting,
  opening,
  saving,
  onEdit,
  onDelete,
}: ExternalListingCardProps) {
  const { t } = useI18n();
  const { business_name: name, formatted_address: address, city, phone_number: phone } = record;
  const kind = record.specialty || record.category;
  const link = (label: string) => ({ size: "sm", title: label, "aria-label": label }) as const;

  return (
    <li
      className={classes(
        "flex flex-col gap-3 rounded-lg border p-3.5",
        edited ? "border-brand ring-2 ring-brand/25" : "border-line",
      )}
    >
      <div className="flex flex-1 flex-wrap gap-3">
        <SafeImage
          sources={[...(record.photos ?? []), record.photo_url]}
          alt=""
          referrerPolicy="no-referrer"
          className="size-16 shrink-0 rounded-lg object-cover"
          fallback={<IconTile icon={Hospital} size="lg" tone="neutral" />}
        />
        <div className="flex min-w-0 flex-1 basis-44 flex-col items-start gap-1.5 text-xs text-muted">
          <h3 dir="auto" title={name} className="line-clamp-2 text-sm font-bold text-ink">
            {name}
          </h3>
          <div className="flex max-w-full flex-wrap items-center gap-x-2 gap-y-1">
            {kind && <Badge tone="brand">{kind}</Badge>}
            <bdi>{city}</bdi>
            {!positionOf(record.latitude, record.longitude) && (
              <Badge tone="warning">{t("cm_no_location")}</Badge>
            )}
          </div>
          {address && (
            <p dir="auto" title={address} className="line-clamp-2">
              {address}
            </p>
          )}
          {phone && <p dir="ltr">{phone}</p>}
        </div>
      </div>
      <div className="flex flex-wrap items-center gap-2">
        <ButtonLink icon={MapPin} href={record.google_maps_url} {...link(t("cm_view_maps"))} />
        <ButtonLink icon={Globe} href={record.website_url} {...link(t("cm_website"))} />
        <Button
          variant="soft"
          size="sm"
          icon={Pencil}
          disabled={saving}
          loading={opening}
          onClick={onEdit}
          className="ms-auto"
        >
          {t("cm_edit")}
        </Button>
        <IconButton
          variant="danger"
          icon={Trash2}
          label={t("cm_delete")}
          loading={deleting}
          onClick={onDelete}
        />
      </div>
    </li>
  );
}
