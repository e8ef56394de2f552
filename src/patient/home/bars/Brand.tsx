import { useI18n } from "@/i18n/useI18n";

/** Emblem, name and motto, as phones show them in the header. Where the name has no room, it wraps out of sight. */
export function Brand() {
  const { t } = useI18n();
  return (
    <span
      dir="ltr"
      className="flex h-11.5 flex-wrap content-start items-center gap-2 overflow-hidden text-start max-[379px]:h-10 in-data-[text-size=lg]:h-9 in-data-[text-size=xl]:h-8"
    >
      <img
        src="/images/telau_emblem_lg.webp"
        alt=""
        className="size-10 shrink-0 in-data-[text-size=lg]:size-9 in-data-[text-size=xl]:size-8"
      />
      <span className="block">
        <span className="block text-xl leading-none font-extrabold tracking-wide text-brand in-data-[text-size=lg]:text-base in-data-[text-size=lg]:leading-none in-data-[text-size=xl]:text-xs in-data-[text-size=xl]:leading-none">
          TELAU
        </span>
        <span className="mt-1 block w-[5.6rem] text-[0.5rem] leading-[1.2] font-bold tracking-wide text-muted max-[379px]:hidden in-data-[text-size=lg]:hidden in-data-[text-size=xl]:hidden">
          {t("phm_tagline")}
        </span>
      </span>
    </span>
  );
}
