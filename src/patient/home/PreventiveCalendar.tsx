import { CalendarHeart } from "lucide-react";
import { useState } from "react";
import type { RecordId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Tabs } from "@/ui/Tabs";
import { loadPreventiveCalendar } from "./prevention/api";
import { DigestiveSurveillance } from "./prevention/DigestiveSurveillance";
import { PreventivePlan } from "./prevention/PreventivePlan";
import { useDigestiveSurveillance } from "./prevention/useDigestiveSurveillance";

interface PreventiveCalendarProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  /** A doctor's patient; without one, the patient whom the headers select. */
  patientId?: RecordId;
  /** The evaluator of colonoscopies is a tool for doctors. */
  patientMode?: boolean;
}

/**
 * The check-ups and vaccines that a person's age and sex call for; for doctors also when the next colonoscopy
 * is due. The findings stay while the sheet is mounted: where the patient changes, it needs their id as its `key`.
 */
export function PreventiveCalendar({
  isOpen,
  onClose,
  patientId,
  patientMode = false,
  ...access
}: PreventiveCalendarProps) {
  const { t, languageTag } = useI18n();
  const calendar = useLoad(isOpen ? access : undefined, loadPreventiveCalendar, languageTag, patientId);
  const surveillance = useDigestiveSurveillance(access);
  const [chosen, setChosen] = useState<"calendar" | "lumora">("calendar");
  const tab = patientMode ? "calendar" : chosen;

  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      maxWidth="4xl"
      icon={<CalendarHeart size={20} aria-hidden />}
      title={t("preventivecalendar_calendario_preventivo_telau_prevencion")}
      subtitle={t("preventivecalendar_vigilancia_oncologica_digestiva_esge_y_c")}
    >
      <Card className="flex flex-col gap-5 p-4 sm:p-6">
        <span className="flex">
          <Badge tone="teal">{t("preventivecalendar_cribados_vigilancia")}</Badge>
        </span>
        <Tabs
          label={t("preventivecalendar_cribados_vigilancia")}
          value={tab}
          onChange={setChosen}
          tabs={[
            { value: "calendar", label: t("preventivecalendar_calendario_preventivo_integral") },
            ...(patientMode
              ? []
              : [
                  {
                    value: "lumora" as const,
                    label: t("preventivecalendar_vigilancia_digestiva_telau_prevencion_co"),
                  },
                ]),
          ]}
          className="-mx-1 flex-wrap"
        />
        {tab === "calendar" ? (
          <PreventivePlan calendar={calendar} />
        ) : (
          <DigestiveSurveillance {...surveillance} />
        )}
        <footer className="flex flex-col gap-4 border-t border-line pt-5 sm:flex-row sm:items-center">
          <p className="flex-1 text-xs text-pretty text-muted">
            {t("preventivecalendar_telau_telau_prevencion_orienta_sobre_los")}
          </p>
          <Button variant="secondary" onClick={onClose}>
            {t("patient_close")}
          </Button>
        </footer>
      </Card>
    </FullScreenPage>
  );
}
