import { useI18n } from "@/i18n/useI18n";
import { Wordmark } from "@/ui/Wordmark";

/** Emblem, name and motto, as phones show them in the header. Where room is short, the name gets smaller. */
export function Brand() {
  const { t } = useI18n();
  return (
    <span dir="ltr" className="flex items-center gap-2 text-start large-text:gap-1.5">
      <img src="/images/telau_emblem_lg.webp" alt="" className="size-10 shrink-0 large-text:size-8" />
      <span className="block min-w-0">
        <Wordmark className="w-20" />
        <span className="mt-1 block w-[5.6rem] text-[0.5rem] leading-[1.2] font-bold tracking-wide text-muted max-[379px]:hidden large-text:hidden">
          {t("phm_tagline")}
        </span>
      </span>
    </span>
  );
}
