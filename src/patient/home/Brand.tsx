import { useI18n } from "@/i18n/useI18n";

/** Emblem, name and motto, as phones show them in the header. */
export function Brand() {
  const { t } = useI18n();
  return (
    <span className="flex items-center gap-2 text-start" dir="ltr">
      <img
        src="/images/telau_emblem_lg.webp"
        alt=""
        className="size-10 shrink-0 in-data-[text-size=xl]:size-8 max-[359px]:size-8"
      />
      <span className="block max-[339px]:hidden">
        <span className="block text-xl leading-none font-extrabold tracking-wide text-brand in-data-[text-size=xl]:text-sm">
          TELAU
        </span>
        <span className="mt-1 block w-[5.6rem] text-[0.5rem] leading-[1.2] font-bold tracking-wide text-muted max-[379px]:hidden in-data-[text-size=lg]:hidden in-data-[text-size=xl]:hidden">
          {t("phm_tagline")}
        </span>
      </span>
    </span>
  );
}
