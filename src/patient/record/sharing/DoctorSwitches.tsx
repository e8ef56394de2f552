import { Stethoscope } from "lucide-react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";
import { Switch } from "@/ui/fields/Switch";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { announceSharingChanged, listShares, SHARING_CHANGED_EVENT, setShare } from "./api";

/** Who of the patient's doctors sees the follow-up. A switch moves only once the backend has agreed. */
export function DoctorSwitches({ access }: { access: BackendAccess }) {
  const { t } = useI18n();
  const doctors = useLoad(access, listShares);
  useRefresh(doctors, { event: SHARING_CHANGED_EVENT });
  const change = useAction(access, setShare, {
    failure: { otherwise: "followup_share_error", detail: "ignored" },
    repeat: "queue",
    reload: announceSharingChanged,
    onDone(_answer, { doctor_user_id, name }, shared) {
      doctors.replace((all) =>
        all.map((one) => (one.doctor_user_id === doctor_user_id ? { ...one, shared } : one)),
      );
      notify(t(shared ? "followup_share_on" : "followup_share_off", { name }));
    },
  });

  if (doctors.status === "loading") return <LoadingState />;
  if (doctors.status === "failed") return <LoadFailed onRetry={doctors.reload} />;
  if (doctors.data.length === 0) {
    return <p className="rounded-lg bg-sunken p-4 text-sm text-muted">{t("followup_share_no_doctors")}</p>;
  }
  return (
    <div className="divide-y rounded-lg border">
      {doctors.data.map((doctor) => (
        <Switch
          key={doctor.doctor_user_id}
          icon={Stethoscope}
          label={doctor.name}
          name={t("followup_share_toggle", { name: doctor.name })}
          hint={
            doctor.shared ? (
              <span className="font-semibold text-success">{t("followup_share_state_on")}</span>
            ) : (
              t("followup_share_state_off")
            )
          }
          checked={Boolean(doctor.shared)}
          disabled={change.pending.some(([busy]) => busy.doctor_user_id === doctor.doctor_user_id)}
          onChange={(shared) => change.run(doctor, shared)}
          className="p-3"
        />
      ))}
    </div>
  );
}
