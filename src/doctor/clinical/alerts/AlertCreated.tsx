import { BellRing, Plus } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { scrollToTop } from "@/ui/display/scrollToTop";
import { Outcome } from "@/ui/Outcome";
import { TitledCard } from "@/ui/TitledCard";
import { AlertSummary } from "./AlertSummary";
import type { MedicalAlert } from "./api";

interface AlertCreatedProps {
  alert: MedicalAlert;
  onList: () => void;
  onNew: () => void;
}

export function AlertCreated({ alert, onList, onNew }: AlertCreatedProps) {
  const { t } = useI18n();
  return (
    <div ref={scrollToTop} className="mx-auto flex w-full max-w-xl flex-col gap-4">
      <Outcome
        role="status"
        icon={BellRing}
        tone="success"
        title={t("medalerts_created")}
        titleAs="h1"
        text={t("medalerts_created_sub")}
        className="py-4"
      />
      <AlertSummary title={t("medalerts_summary_yours")} alert={alert} />
      <TitledCard title={t("medalerts_manage_title")} subtitle={t("medalerts_manage_sub")}>
        <div className="flex flex-wrap gap-2 *:grow">
          <Button onClick={onList}>{t("medalerts_see_mine")}</Button>
          <Button variant="secondary" icon={Plus} onClick={onNew}>
            {t("medalerts_new")}
          </Button>
        </div>
      </TitledCard>
    </div>
  );
}
