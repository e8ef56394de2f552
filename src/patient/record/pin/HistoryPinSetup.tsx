import { CircleCheck, RotateCw, TriangleAlert } from "lucide-react";
import { useEffect, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { LinkButton } from "@/ui/LinkButton";
import { Spinner } from "@/ui/Spinner";
import { hasHistoryPin } from "./api";
import { PinForm } from "./PinForm";

interface HistoryPinSetupProps extends BackendAccess {
  /** Hears whether the patient is known to have a PIN. */
  onReady?: (set: boolean) => void;
}

const box = "flex flex-col gap-3 rounded-lg border border-warning-line bg-warning-soft p-4 text-start";

/** Says what a visitor with the link will see, and creates or changes the PIN that guards the rest. */
export function HistoryPinSetup({ onReady, ...access }: HistoryPinSetupProps) {
  const { t } = useI18n();
  const pin = useLoad(access, hasHistoryPin);
  const [changing, setChanging] = useState(false);
  const isSet = pin.status === "ready" && pin.data;
  useEffect(() => onReady?.(isSet), [onReady, isSet]);

  if (pin.status === "loading") {
    return (
      <div aria-busy className={box}>
        <Spinner className="self-center text-warning" />
      </div>
    );
  }
  return (
    <div className={box}>
      <div>
        <p className="flex items-center gap-2 text-sm font-bold">
          <TriangleAlert size={18} aria-hidden className="shrink-0 text-warning" />
          {t("hps_warning_title")}
        </p>
        <p className="mt-1 text-sm">{t("hps_warning")}</p>
      </div>
      {pin.status === "failed" ? (
        <>
          <FormError text={t("hps_load_error")} />
          <Button variant="secondary" icon={RotateCw} onClick={pin.reload}>
            {t("hps_retry")}
          </Button>
        </>
      ) : isSet && !changing ? (
        <div className="flex flex-wrap items-center justify-between gap-x-4 border-t border-warning-line pt-3">
          <p role="status" className="flex items-center gap-2 text-sm font-bold text-success">
            <CircleCheck size={18} aria-hidden className="shrink-0" />
            {t("hps_is_set")}
          </p>
          <LinkButton onClick={() => setChanging(true)}>{t("hps_change")}</LinkButton>
        </div>
      ) : (
        <PinForm
          access={access}
          autoFocus={changing}
          onSaved={() => {
            pin.replace(true);
            setChanging(false);
          }}
        />
      )}
    </div>
  );
}
