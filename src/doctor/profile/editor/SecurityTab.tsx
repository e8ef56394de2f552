import { KeyRound } from "lucide-react";
import { useState } from "react";
import { ChangePasswordModal } from "@/account/ChangePasswordModal";
import { NewsletterSetting } from "@/account/NewsletterSetting";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { TitledCard } from "@/ui/TitledCard";

export function SecurityTab() {
  const { t } = useI18n();
  const [changing, setChanging] = useState(false);
  return (
    <>
      <TitledCard title={t("tab_security")} subtitle={t("pwd_menu_desc")}>
        <Button
          variant="secondary"
          icon={KeyRound}
          onClick={() => setChanging(true)}
          className="sm:self-start"
        >
          {t("doctorprofile_actualizar_contrasena")}
        </Button>
      </TitledCard>
      <NewsletterSetting />
      <ChangePasswordModal isOpen={changing} onClose={() => setChanging(false)} />
    </>
  );
}
