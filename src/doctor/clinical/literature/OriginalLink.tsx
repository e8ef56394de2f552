/*
 * Links to the original of a study, with an icon for leaving the app.
 */
import { ExternalLink as Outside } from "lucide-react";
import { safeWebAddress } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { ExternalLink } from "@/ui/text/ExternalLink";

/** To a study at its source; nothing without a web address. */
export function OriginalLink({ address }: { address?: string }) {
  const { t } = useI18n();
  // Callers pass the address as the result holds it; one that the check turns down gives no link.
  if (!safeWebAddress(address)) return null;
  return (
    <ExternalLink href={address} className="inline-flex min-h-10 items-center gap-1.5 text-sm">
      {t("view_original")}
      <Outside size={14} aria-hidden className="shrink-0" />
    </ExternalLink>
  );
}
