import { Check, Eye, Save } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { SaveBar } from "@/ui/fields/SaveBar";
import type { Schedule } from "./useSchedule";

interface ScheduleBarProps {
  schedule: Schedule;
  formOpen: boolean;
  /** Absent while there is no listing to show. */
  onPreview?: () => void;
}

export function ScheduleBar({
  schedule: { changed, saving, justSaved, save },
  formOpen,
  onPreview,
}: ScheduleBarProps) {
  const { t } = useI18n();
  const unsaved = changed || formOpen;
  const saved = justSaved && !unsaved;
  const hint = formOpen ? t("sched_close_form_first") : undefined;
  return (
    <SaveBar className="mt-10 low:mt-0">
      <p
        role="status"
        className={classes(
          "flex-1 text-xs font-semibold max-sm:basis-full sm:px-2",
          unsaved ? "text-warning" : "text-muted",
        )}
      >
        {t(unsaved ? "sched_unsaved" : "sched_all_saved")}
      </p>
      <Button
        variant="secondary"
        icon={Eye}
        title={hint}
        disabled={saving || formOpen || !onPreview}
        onClick={onPreview}
      >
        <span className="max-sm:sr-only">{t("sched_preview")}</span>
      </Button>
      <Button
        icon={saved ? Check : Save}
        title={hint}
        loading={saving}
        disabled={!changed || formOpen}
        onClick={save}
        className="max-sm:flex-1 max-sm:large-text:px-3 max-sm:large-text:*:[svg]:hidden"
      >
        {t(saved ? "sched_saved" : "sched_save_changes")}
      </Button>
    </SaveBar>
  );
}
