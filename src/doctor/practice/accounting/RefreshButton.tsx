/*
 * Draws the refresh icon button; the caller does the refreshing and says through `loading` when it
 * runs.
 */
import { RotateCw } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { IconButton } from "@/ui/IconButton";

export function RefreshButton(props: { loading: boolean; onClick: () => void }) {
  const { t } = useI18n();
  return (
    <IconButton {...props} icon={RotateCw} variant="outlined" label={t("acc_refresh")} className="size-10!" />
  );
}
