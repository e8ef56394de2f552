import { BadgeCheck, CircleX, Clock } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";

const STATES = {
  verified: { tone: "success", icon: BadgeCheck, text: "status_verified" },
  rejected: { tone: "danger", icon: CircleX, text: "status_rejected" },
  pending: { tone: "warning", icon: Clock, text: "status_pending" },
} as const;

export function VerificationBadge({ status }: { status?: string }) {
  const { t } = useI18n();
  const { text, ...look } = STATES[status === "verified" || status === "rejected" ? status : "pending"];
  return <Badge {...look}>{t(text)}</Badge>;
}
