import { useI18n } from "@/i18n/useI18n";
import { SafeImage } from "@/ui/SafeImage";
import { Wordmark } from "@/ui/Wordmark";

interface EmblemProps {
  /** The line under the name. */
  line: string;
  onClick?: () => void;
  /** Only where the emblem stands without a button's name. */
  alt?: string;
}

/** The emblem with the name; as a button it leads home. */
export function Emblem({ line, onClick, alt = "" }: EmblemProps) {
  const { t } = useI18n();
  const content = (
    <>
      <SafeImage
        sources={["/images/telau_emblem.png", "/logo.webp"]}
        alt={alt}
        className="size-10 shrink-0 max-sm:large-text:size-8 object-contain"
      />
      <span className="min-w-0 text-start leading-none">
        <Wordmark className="w-20" />
        <span className="mt-1 block text-[0.625rem] leading-tight font-bold tracking-wide whitespace-nowrap text-muted max-[379px]:hidden max-sm:large-text:hidden">
          {line}
        </span>
      </span>
    </>
  );
  const look = "flex min-w-0 items-center gap-2 lg:shrink-0";
  if (!onClick) return <div className={look}>{content}</div>;
  return (
    <button type="button" title={t("dnav_home")} onClick={onClick} className={`${look} rounded-md`}>
      {content}
    </button>
  );
}
