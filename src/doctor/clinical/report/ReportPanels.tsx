import { FileText, ListChecks, Sparkles } from "lucide-react";
import { AiDraftAttest } from "@/conversations/AiDraftAttest";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { IconTile } from "@/ui/IconTile";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { Spinner } from "@/ui/Spinner";
import { TitledCard } from "@/ui/TitledCard";
import { ReportActions } from "./actions";
import { ReportPage } from "./ReportPage";
import { type ReportSources, useReport } from "./useReport";

/** Drafting the report of a recorded visit, and what is done with it. */
export function ReportPanels({ isRecording, ...sources }: ReportSources & { isRecording: boolean }) {
  const { t } = useI18n();
  const draft = useReport(sources);
  const { result, isGenerating } = draft;

  return (
    <>
      <TitledCard icon={Sparkles} title={t("tx_ai_report")}>
        <p className="-mt-2 text-sm text-muted">{t("tx_ai_report_t")}</p>
        <Button
          icon={result ? FileText : Sparkles}
          loading={isGenerating}
          disabled={isRecording}
          onClick={result ? () => draft.setOpen(true) : draft.generateReport}
        >
          {isGenerating ? t("tx_generating") : t(result ? "tx_view_report" : "tx_generate")}
        </Button>
        {result && !isGenerating && (
          <Button
            size="sm"
            variant="ghost"
            disabled={isRecording}
            onClick={draft.generateReport}
            className="-my-2"
          >
            {t("tx_regenerate")}
          </Button>
        )}
      </TitledCard>

      <TitledCard icon={ListChecks} title={t("tx_actions")}>
        {result && <AiDraftAttest {...draft.attestation} />}
        <div data-keep-clear className="-m-2 flex flex-col">
          {ReportActions.map(({ name, icon, title, text }) => {
            const isBusy = name === "save" && draft.isSaving;
            // Dimmed, not disabled: a press tells what is missing.
            const isDimmed = !result && name !== "tasks";
            return (
              <button
                key={name}
                type="button"
                disabled={isBusy}
                onClick={draft.actions[name]}
                className="flex items-center gap-3 rounded-md p-2 text-start transition-colors hover:bg-sunken"
              >
                <IconTile icon={icon} tone={isDimmed ? "neutral" : "brand"} />
                <span className="min-w-0 flex-1">
                  <span className={classes("block text-sm font-semibold", isDimmed && "text-muted")}>
                    {t(title)}
                  </span>
                  <span className="block text-xs text-muted">{t(text)}</span>
                </span>
                {isBusy && <Spinner className="text-brand" />}
              </button>
            );
          })}
        </div>
      </TitledCard>

      {draft.question && <ConfirmDialog {...draft.question} confirmLabel={t("tx_generate")} />}
      {result && draft.isOpen && (
        <ReportPage draft={draft} result={result} patientName={sources.visit.patient?.full_name} />
      )}
    </>
  );
}
