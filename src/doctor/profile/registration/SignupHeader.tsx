import { LogIn } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Brand } from "@/ui/Brand";
import { Button } from "@/ui/Button";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { LAYER } from "@/ui/layers/layers";

/** Without `onLogin` it offers no way to sign in. */
export function SignupHeader({ onLogin }: { onLogin?: () => void }) {
  const { t } = useI18n();
  return (
    <header
      style={{ zIndex: LAYER.bar }}
      className="sticky top-0 border-b border-line bg-surface pt-[env(safe-area-inset-top)] low:relative max-sm:large-text:relative"
    >
      <div className="mx-auto flex min-h-16 max-w-7xl items-center gap-2 px-4 py-2 sm:px-6">
        <Brand inBar line={t("doctorcreate_portal_medico")} className="flex-1" />
        <div className="flex shrink-0 items-center gap-1 sm:gap-3">
          <LanguageSelector />
          {onLogin && (
            <>
              <p className="text-xs text-muted max-sm:hidden">{t("already_have_account")}</p>
              <Button variant="soft" size="sm" icon={LogIn} onClick={onLogin}>
                <span className="max-sm:sr-only">{t("login_button")}</span>
              </Button>
            </>
          )}
        </div>
      </div>
    </header>
  );
}
