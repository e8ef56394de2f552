import { isNativeApp } from "@/core/native";
import { useI18n } from "@/i18n/useI18n";
import { OverlayBoundary } from "@/ui/layers/OverlayBoundary";
import { UpdateModal } from "./screens";

/** The phone shell's own update. On the web not even its code is fetched. */
export function ShellUpdate({ apiUrl }: { apiUrl: string }) {
  const { t } = useI18n();
  if (!isNativeApp()) return null;
  return (
    <OverlayBoundary>
      <UpdateModal t={t} apiUrl={apiUrl} />
    </OverlayBoundary>
  );
}
