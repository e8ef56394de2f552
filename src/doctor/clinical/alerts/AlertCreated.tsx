import { BellRing, Plus } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { scrollToTop } from "@/ui/display/scrollToTop";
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
      <div role="status" className="flex flex-col items-center gap-1 py-4 text-center">
        <span className="mb-3 flex size-20 items-center justify-center rounded-full bg-success text-white">
          <BellRing size={36} aria-hidden />
        </span>
        <h1 className="text-2xl font-bold tracking-tight">{t("medalerts_created")}</h1>
        <p className="text-sm text-muted">{t("medalerts_created_sub")}</p>
      </div>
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
