/*
 * Picks a single badge for a result by the first rule that fits, so the order of the checks is
 * their order of importance.
 */
import { BadgeCheck, Hospital, Star } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { DoctorSearchResult } from "./api";
import { KIND_SYMBOLS, kindOf } from "./results";

/** The one thing that a card says about where its result comes from. */
export function ResultBadge({ result }: { result: DoctorSearchResult }) {
  const { t } = useI18n();
  const kind = kindOf(result);
  // Comes before the rest: a featured clinic found through Google says Google, while a featured
  // one from elsewhere says featured and not clinic.
  if (result.source === "google") return <Badge>Google</Badge>;
  if (result.is_featured)
    return (
      <Badge tone="warning" icon={Star}>
        {t("esp_featured")}
      </Badge>
    );
  if (kind === "platform")
    return (
      <Badge tone="brand" icon={BadgeCheck}>
        {t("esp_platform_doctor")}
      </Badge>
    );
  if (kind === "clinic")
    return (
      <Badge tone="success" icon={Hospital}>
        {t("esp_clinic")}
      </Badge>
    );
  return <Badge>{`${KIND_SYMBOLS.outside} ${t("esp_specialist")}`}</Badge>;
}
