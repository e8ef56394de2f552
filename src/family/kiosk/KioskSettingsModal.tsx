import { Settings2 } from "lucide-react";
import { firstNameOf } from "@/core/names";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { SaveBar } from "@/ui/fields/SaveBar";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import type { FamilyPanelEntry } from "../care/api";
import { getKioskSettings, putKioskSettings } from "./api";
import { settingsToSave } from "./kioskSettings";
import { SettingsForm } from "./SettingsForm";

interface KioskSettingsModalProps extends BackendAccess {
  patient: FamilyPanelEntry;
  onClose: () => void;
}

/** Sets up a relative's kiosk phone from afar. The phone fetches the settings by itself. */
export function KioskSettingsModal({ patient, onClose, ...access }: KioskSettingsModalProps) {
  const { t } = useI18n();
  const name = firstNameOf(patient.name);
  const stored = useLoad(access, getKioskSettings, patient.patient_id);
  const save = useAction(access, putKioskSettings, {
    failure: { otherwise: "kset_error", detail: "ignored" },
    subject: patient.patient_id,
    onDone: () => {
      notify(t("kset_saved", { name }));
      onClose();
    },
  });
  const edited = stored.status === "ready" ? stored.data : undefined;

  return (
    <FullScreenPage
      title={t("kset_title", { name })}
      subtitle={t("kset_sub")}
      icon={<Settings2 size={20} aria-hidden />}
      maxWidth="2xl"
      bodyClassName="flex flex-col gap-4"
      onClose={onClose}
    >
      {stored.status === "loading" && <LoadingState rows={3} />}
      {stored.status === "failed" && <LoadFailed message={t("kset_load_error")} onRetry={stored.reload} />}
      {edited && !edited.synced && <Notice tone="warning">{t("kset_not_synced")}</Notice>}
      {stored.status === "ready" && (
        <SettingsForm
          settings={stored.data.settings}
          onChange={(change) =>
            stored.replace((now) => ({ ...now, settings: { ...now.settings, ...change } }))
          }
        />
      )}
      <SaveBar className="mt-auto">
        <Button
          className="max-sm:flex-1"
          disabled={!edited}
          loading={save.busy}
          onClick={() =>
            edited && save.run(patient.patient_id, settingsToSave(edited.settings, edited.synced))
          }
        >
          {t("kset_save")}
        </Button>
      </SaveBar>
    </FullScreenPage>
  );
}
