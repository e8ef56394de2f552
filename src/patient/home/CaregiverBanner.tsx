import { HeartHandshake } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { LAYER } from "@/ui/layers/layers";

interface CaregiverBannerProps {
  name: string;
  relationship?: string;
  onSwitchProfile: () => void;
}

/** Says on every page whose data it shows while somebody acts for a relative. */
export function CaregiverBanner({ name, relationship, onSwitchProfile }: CaregiverBannerProps) {
  const { t } = useI18n();
  return (
    <div
      role="status"
      data-relative-pill
      style={{ zIndex: LAYER.floating }}
      className="fixed inset-x-0 top-[calc(env(safe-area-inset-top)+0.25rem)] mx-auto flex h-10 w-fit max-w-[calc(100%-1.5rem)] items-center gap-2 rounded-full bg-navy ps-3.5 pe-1 text-white shadow-md dark:border dark:border-line-strong"
    >
      <HeartHandshake size={18} aria-hidden className="shrink-0" />
      <span className="line-clamp-2 text-xs leading-[1.15] font-semibold">
        {t("caregiver_banner", { name })}
        {relationship && ` (${relationship})`}
      </span>
      <button
        type="button"
        onClick={onSwitchProfile}
        className="h-8 shrink-0 rounded-full bg-white px-3.5 text-xs font-bold text-navy transition active:scale-95"
      >
        {t("caregiver_switch")}
      </button>
    </div>
  );
}
