import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { VerificationStatus } from "./record";
import { STATUSES } from "./statuses";

export function VerificationStatusBadge({ status }: { status: VerificationStatus }) {
  const { t } = useI18n();
  const { tone, icon, badge } = STATUSES[status];
  return (
    <Badge tone={tone} icon={icon}>
      {t(badge)}
      {status === "verified" && (
        <span
          aria-hidden
          className="ms-1.5 mb-px inline-block size-1.5 rounded-full bg-current motion-safe:animate-pulse"
        />
      )}
    </Badge>
  );
}
