/*
 * Draws one person of the profile chooser as a square picture with a name below. Outside managing,
 * the whole card is one button that chooses the person; while managing, it is a plain block, and a
 * person other than the account's own gets a remove button laid over the picture. The picture and
 * the name are built once and put into whichever of the two shells applies.
 */
import { UserRound, X } from "lucide-react";
import { useId } from "react";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { shortNameOf } from "@/session/activeProfile";
import { classes } from "@/ui/classes";
import { SafeImage } from "@/ui/SafeImage";
import { Spinner } from "@/ui/Spinner";
import type { ListedProfile } from "./api";

interface ProfileCardProps {
  profile: ListedProfile;
  managing: boolean;
  /**
   * Blocks the remove button and turns its cross into a spinner.
   */
  removing: boolean;
  onChoose: () => void;
  onRemove: () => void;
}

export function ProfileCard({ profile, managing, removing, onChoose, onRemove }: ProfileCardProps) {
  const { t } = useI18n();
  const translate = useAutoTranslate();
  // Links the choosing button to the badge and the relationship, which its own label leaves out.
  const detailsId = useId();
  const name = shortNameOf(profile);
  // A missing count is taken as 0, which shows no badge; 1 picks the singular text, 3 the plural
  // with its count.
  const pending = profile.pending_medications ?? 0;

  // Also decides the fallback: the person icon gives way to the cross, which takes the same place.
  const removable = managing && !profile.is_self;

  const picture = (
    <span className="relative block aspect-square w-full">
      <span
        className={classes(
          "relative flex size-full items-center justify-center overflow-hidden rounded-2xl ring-white transition",
          profile.is_self ? "bg-brand" : "bg-teal",
          !managing && "group-hover:ring-4 group-focus-visible:ring-4",
        )}
      >
        <SafeImage
          sources={[profile.photo_url]}
          alt={profile.full_name ?? ""}
          // Out of the flow: an upright photograph would stretch the tile.
          className="absolute inset-0 size-full object-cover"
          fallback={
            !removable && (
              <UserRound
                strokeWidth={1.5}
                aria-hidden
                className={classes("size-[45%]", !profile.is_self && "mb-5")}
              />
            )
          }
        />
      </span>
      {removable && (
        <button
          type="button"
          aria-label={t("fam_remove_profile")}
          disabled={removing}
          onClick={onRemove}
          className="absolute inset-0 flex flex-col items-center justify-center gap-1 rounded-2xl bg-black/60 pb-6 font-bold transition hover:bg-danger"
        >
          {removing ? <Spinner size={34} /> : <X size={40} aria-hidden />}
          {t("fam_remove")}
        </button>
      )}
      <span id={detailsId} className="pointer-events-none">
        {!managing && pending > 0 && (
          <span className="absolute inset-x-0 bottom-[calc(100%-0.75rem)] mx-auto w-fit rounded-full bg-danger px-2.5 py-1 text-center text-xs leading-tight font-bold shadow-md">
            {t(pending === 1 ? "fam_pending_one" : "fam_pending_many", { count: pending })}
          </span>
        )}
        {!profile.is_self && profile.relationship && (
          <span className="absolute inset-x-0 bottom-0 rounded-b-2xl bg-black/60 py-1.5 text-center text-sm font-semibold">
            {translate(profile.relationship)}
          </span>
        )}
      </span>
    </span>
  );
  const label = <span className="block w-full truncate text-center text-lg font-semibold">{name}</span>;

  // The remove button cannot sit inside another button, so here the shell is a div and onChoose is
  // out of reach.
  if (managing) {
    return (
      <div className="flex flex-col gap-1.5 sm:gap-3">
        {picture}
        {label}
      </div>
    );
  }
  return (
    <button
      type="button"
      aria-label={name}
      aria-describedby={detailsId}
      onClick={onChoose}
      className="group flex w-full flex-col gap-1.5 sm:gap-3 rounded-2xl outline-none"
    >
      {picture}
      {label}
    </button>
  );
}
