import { FileText } from "lucide-react";
import { AiDraftAttest } from "@/conversations/AiDraftAttest";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import type { SoapNoteResult } from "../soapNote/api";
import { ReportActions } from "./actions";
import { icdCodes, soapRows } from "./reportTexts";
import type { ReportDraft } from "./useReport";

interface ReportPageProps {
  draft: ReportDraft;
  result: SoapNoteResult;
  /** Under whose name it would be saved or sent. */
  patientName?: string;
}

export function ReportPage({ draft, result, patientName }: ReportPageProps) {
  const { t } = useI18n();
  const codes = icdCodes(result);
  return (
    <FullScreenPage
      title={t("tx_report_title")}
      subtitle={patientName}
      icon={<FileText size={20} aria-hidden />}
      onClose={() => draft.setOpen(false)}
      bodyClassName="flex flex-col gap-4"
    >
      <Card className="space-y-5 p-5 sm:p-6">
        {soapRows(result, t).map(({ letter, label, text }) => (
          <section key={letter}>
            <h2 className="flex items-center gap-3 font-bold">
              <span
                aria-hidden
                className="flex size-7 shrink-0 items-center justify-center rounded-sm bg-brand-soft text-sm text-brand"
              >
                {letter}
              </span>
              {label}
            </h2>
            <p dir="auto" className="mt-1.5 text-sm wrap-break-word whitespace-pre-wrap sm:ms-10">
              {text || "—"}
            </p>
          </section>
        ))}
        {codes && (
          <p className="border-t border-line pt-4 text-sm">
            <strong>{t("tx_icd")}:</strong> <bdi>{codes}</bdi>
          </p>
        )}
      </Card>
      <p className="text-sm text-muted">{t("tx_review")}</p>
      <AiDraftAttest {...draft.attestation} />
      <div data-keep-clear className="grid gap-2 sm:grid-cols-2">
        {ReportActions.map(({ name, icon, title }) => (
          <Button
            key={name}
            icon={icon}
            variant={name === "save" ? "primary" : "secondary"}
            loading={name === "save" && draft.isSaving}
            onClick={draft.actions[name]}
          >
            {t(title)}
          </Button>
        ))}
      </div>
    </FullScreenPage>
  );
}
