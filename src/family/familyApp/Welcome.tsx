import { HeartHandshake, LogOut, QrCode } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { IconTile } from "@/ui/IconTile";
import { Notice } from "@/ui/Notice";
import { JoinForm } from "../care/JoinForm";
import { AppColumn } from "./AppColumn";
import { AppHeader } from "./AppHeader";
import type { AccountProps } from "./tabProps";

/** For somebody who looks after nobody yet. While that is not known, it only says so. */
export function Welcome({ panel, onKioskCode, onLogout }: AccountProps) {
  const { t } = useI18n();
  return (
    <>
      <AppHeader end={<IconButton icon={LogOut} mirrored label={t("fam_logout")} onClick={onLogout} />} />
      <AppColumn panel={panel}>
        {panel.people && (
          <Card className="flex flex-col gap-4 p-5">
            <IconTile icon={HeartHandshake} size="lg" />
            <h1 className="text-2xl font-bold tracking-tight">{t("fam_welcome_title")}</h1>
            <Notice icon={QrCode}>{t("fam_welcome_qr")}</Notice>
            <p className="text-sm text-muted">{t("fam_welcome_text")}</p>
            <JoinForm
              panel={panel}
              label={t("fam_code")}
              submitLabel={t("fam_join")}
              onKioskCode={onKioskCode}
            />
          </Card>
        )}
      </AppColumn>
    </>
  );
}
