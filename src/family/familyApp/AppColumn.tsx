/*
 * Frames a screen of the family app: the download offer first, then a retry notice when the
 * panel's data failed to load, then the screen itself. Screens inside it needn't show that failure
 * themselves.
 */
import { Download } from "lucide-react";
import type { ReactNode } from "react";
import { isNativeApp } from "@/core/native";
import { familyAppDownloadBase } from "@/core/settings";
import { useI18n } from "@/i18n/useI18n";
import { NotLoaded } from "@/ui/NotLoaded";
import type { FamilyPanel } from "../care/useFamilyPanel";

/**
 * Checked at each render. It takes a configured download base, a browser rather than the native
 * app, and "android" in the user agent in any case of letters. Without a base the link is left
 * out, as its address is built from it.
 */
const offersApp = () => familyAppDownloadBase && !isNativeApp() && /android/i.test(navigator.userAgent);

/** The one column of every screen. An Android browser is offered the installed app at its top. */
export function AppColumn({ panel, children }: { panel: FamilyPanel; children: ReactNode }) {
  const { t } = useI18n();
  return (
    <main className="mx-auto flex max-w-lg flex-col gap-4 px-4 pt-4 pb-[calc(6rem+env(safe-area-inset-bottom))]">
      {offersApp() && (
        <a
          href={`${familyAppDownloadBase}/api/public/apk/familia-latest.apk`}
          className="flex items-center gap-3 rounded-lg border border-brand-line bg-brand-soft p-3.5"
        >
          <Download size={22} aria-hidden className="shrink-0 text-brand" />
          <span className="min-w-0">
            <span className="block text-sm font-bold text-brand">{t("fam_get_app")}</span>
            <span className="block text-xs">{t("fam_get_app_hint")}</span>
          </span>
        </a>
      )}
      {panel.failed && <NotLoaded onRetry={panel.reloadFamilyPanel} />}
      {children}
    </main>
  );
}
