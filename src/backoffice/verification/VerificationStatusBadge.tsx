/*
 * Turns a normalised status into a badge, with tone, icon and text from STATUSES; only a verified
 * one has the pulsing dot.
 */
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { VerificationStatus } from "./record";
import { STATUSES } from "./statuses";

export function VerificationStatusBadge({ status }: { status: VerificationStatus }) {
  const { t } = useI18n();
  const { tone, icon, badge } = STATUSES[status];
  return (
    <Badge tone={tone} icon={icon} dot={status === "verified" ? "pulsing" : undefined}>
      {t(badge)}
    </Badge>
  );
}
