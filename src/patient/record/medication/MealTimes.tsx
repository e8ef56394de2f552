import { Utensils } from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { dotted } from "@/health/freeText";
import { announceMedicationsChanged } from "@/health/medicationReminders";
import { DOSE_MOMENTS } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { isAwaited, type Load, shownOf } from "@/session/useLoad";
import { TextField } from "@/ui/fields/TextField";
import { LinkButton } from "@/ui/LinkButton";
import { NotLoaded } from "@/ui/NotLoaded";
import { Spinner } from "@/ui/Spinner";
import { TitledCard } from "@/ui/TitledCard";
import { type MomentTimes, saveMomentTimes } from "./api";
import { SaveOrCancel } from "./SaveOrCancel";

interface MealTimesProps {
  access: BackendAccess;
  moments: Load<MomentTimes | undefined>;
}

/** The four times that medicines taken with meals follow. */
export function MealTimes({ access, moments }: MealTimesProps) {
  const { t } = useI18n();
  /** None while the form is closed. */
  const [typed, setTyped] = useState<MomentTimes>();
  const times = shownOf(moments) ?? {};
  const copy = typed && moments.status === "ready" && !moments.reloading ? { ...times, ...typed } : undefined;
  const save = useAction(access, saveMomentTimes, {
    failure: "med_times_error",
    inline: true,
    onDone(saved) {
      moments.replace(saved);
      setTyped(undefined);
    },
    reload: announceMedicationsChanged,
    recheck: moments.refresh,
  });

  /** All four are written back: an hour that another device has changed since must not return. */
  function open() {
    moments.reload();
    setTyped({});
  }

  function cancel() {
    setTyped(undefined);
    save.clearError();
  }

  return (
    <TitledCard icon={Utensils} tone="teal" title={t("mom_title")}>
      {copy ? (
        <form
          className="flex flex-col gap-3"
          onSubmit={(event) => {
            event.preventDefault();
            void save.run(copy);
          }}
        >
          <div className="grid grid-cols-[repeat(auto-fit,minmax(9.5rem,1fr))] gap-3">
            {DOSE_MOMENTS.map((moment, place) => (
              <TextField
                key={moment}
                type="time"
                autoFocus={place === 0}
                label={t(`mom_${moment}`)}
                value={copy[moment] ?? ""}
                onChange={(time) => setTyped({ ...typed, [moment]: time })}
              />
            ))}
          </div>
          <SaveOrCancel saving={save.busy} error={save.error} onCancel={cancel} />
        </form>
      ) : (
        <div>
          <p className="text-sm font-semibold">
            {dotted(
              ...DOSE_MOMENTS.map((moment) => `${t(`mom_${moment}`)}\u00a0${times[moment] ?? ""}`.trim()),
            )}
          </p>
          <p className="mt-1 text-xs text-muted">{t("mom_hint")}</p>
          <LinkButton onClick={open} className="-mb-2">
            {t("mom_change")}
            {isAwaited(moments) && <Spinner />}
          </LinkButton>
          {moments.status === "failed" && <NotLoaded onRetry={moments.reload} />}
        </div>
      )}
    </TitledCard>
  );
}
