/*
 * Lays out the top bar of a verification screen: way back, logo, chip, picker, language and
 * logout. It keeps no state, and whatever is optional appears only when the caller passes it.
 */
import { LogOut } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { BackButton } from "@/ui/BackButton";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { LAYER } from "@/ui/layers/layers";
import { SafeImage } from "@/ui/SafeImage";
import { Wordmark } from "@/ui/Wordmark";

interface ReviewHeaderProps {
  /**
   * First of the two image sources, with the general logo after it. The image is hidden on narrow
   * screens.
   */
  picture: string;
  chip: string;
  line?: string;
  /**
   * Takes a full line of its own below the others until the xl breakpoint, where it joins the row.
   */
  picker?: ReactNode;
  onBack?: () => void;
  onLogout?: () => void;
}

/** It stays in view, except on a phone: there the bar of the decision needs the room. */
export function ReviewHeader({ picture, chip, line, picker, onBack, onLogout }: ReviewHeaderProps) {
  const { t } = useI18n();
  // Sticks to the top from the lg breakpoint up; below that it scrolls away with the page. The top
  // padding is the larger of 0.75rem and the safe area of the device, so a notch doesn't cover the
  // content.
  return (
    <header
      style={{ zIndex: LAYER.bar }}
      className="relative top-0 flex flex-wrap items-center gap-x-3 gap-y-2 border-b border-line bg-surface px-4 pt-[max(0.75rem,env(safe-area-inset-top))] pb-3 sm:px-6 lg:sticky"
    >
      {onBack && <BackButton iconOnly onClick={onBack} className="max-sm:large-text:hidden" />}
      <SafeImage sources={[picture, "/logo.webp"]} alt="" className="size-10 object-contain max-sm:hidden" />
      <div className="min-w-0 flex-1 basis-20">
        <div className="flex items-center gap-2">
          <Wordmark className="w-20 shrink-0 text-brand" />
          <Badge tone="brand" className="max-sm:hidden">
            {chip}
          </Badge>
        </div>
        {line && <p className="mt-1 text-xs text-muted max-sm:hidden">{line}</p>}
      </div>
      {picker && <div className="w-full max-xl:order-last xl:w-auto">{picker}</div>}
      <LanguageSelector variant="pill" />
      {onLogout && (
        <Button
          variant="ghost"
          size="sm"
          icon={LogOut}
          title={t("patient_menu_logout_title")}
          onClick={onLogout}
        >
          <span className="max-sm:sr-only">{t("exit")}</span>
        </Button>
      )}
    </header>
  );
}
