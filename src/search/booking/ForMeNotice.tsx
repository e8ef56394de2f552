import { UserRound } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Notice } from "@/ui/Notice";

/** A visit is always booked for the account's own person. Who acts for a relative is told so, by name. */
export function ForMeNotice({ name }: { name?: string }) {
  const { t } = useI18n();
  const whose = name ? t("kqr_for_me_name", { name }) : t("kqr_for_me");
  return <Notice tone="warning" icon={UserRound} title={whose} className="text-start" />;
}
