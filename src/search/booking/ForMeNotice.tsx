import { UserRound } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { useFamilyProfile } from "@/session/familyProfile";
import { Notice } from "@/ui/Notice";

/** A visit is always booked for the account's own person. Who acts for a relative is told so. */
export function ForMeNotice() {
  const { t } = useI18n();
  const { activeProfile } = useFamilyProfile();
  if (!activeProfile) return null;
  return <Notice tone="warning" icon={UserRound} title={t("kqr_for_me")} className="text-start" />;
}
