/*
 * Shows a danger badge for a place with has_emergency set, and renders nothing when it is false or
 * missing.
 */
import { Siren } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { Centre } from "./api";

export function EmergencyBadge({ place }: { place: Centre }) {
  const { t } = useI18n();
  if (!place.has_emergency) return null;
  return (
    <Badge tone="danger" icon={Siren} className="self-start">
      {t("presencial_emergency")}
    </Badge>
  );
}
