import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { useCopy } from "@/ui/text/useCopy";

/** Copies the emergency address, and says so when the device refuses. */
export function useCopyAddress(address: string, shownFor?: number) {
  const { t } = useI18n();
  const { copied, copy } = useCopy(shownFor);
  async function copyAddress() {
    if (!(await copy(address))) notify(t("creport_error"), "error");
  }
  return { copied, copyAddress };
}
