/*
 * The bar at the foot of a verification, where the verifier rejects, leaves pending or approves.
 * It only reports the chosen status through onDecide: carrying it out, and setting busy meanwhile,
 * is up to the parent.
 */
import { Check } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { BackButton } from "@/ui/BackButton";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { LAYER } from "@/ui/layers/layers";
import type { VerificationStatus } from "./record";

/**
 * The presence of onBack changes the layout as well as adding the back button: without it, the
 * approve button keeps a margin at its end on small screens.
 */
interface DecisionBarProps {
  name: string;
  busy: boolean;
  onDecide: (status: VerificationStatus) => void;
  onBack?: () => void;
}

/**
 * Shared by the reject and pending buttons, which sit side by side in two columns on small screens
 * and need tighter text there. Approve spans both columns and does without it.
 */
const compact = "max-md:min-h-11 max-md:px-2 max-md:py-1 max-md:text-xs max-md:leading-tight";

/**
 * While busy is set, the first two buttons are disabled and approve shows its loading state, so
 * one flag covers all three choices.
 */
export function DecisionBar({ name, busy, onDecide, onBack }: DecisionBarProps) {
  const { t } = useI18n();
  return (
    <footer
      style={{ zIndex: LAYER.bar }}
      className="sticky bottom-0 flex flex-wrap items-center gap-x-4 gap-y-1 border-t border-line bg-surface px-4 pt-2 pb-[max(0.75rem,env(safe-area-inset-bottom))] sm:px-6 md:pt-3 low:static"
    >
      {onBack && <BackButton label={t("return_home")} onClick={onBack} />}
      <p className="min-w-0 flex-1 basis-40 text-sm wrap-break-word text-muted max-md:text-xs">
        {t("verificationdetail_auditando_a")} <bdi className="font-bold text-ink">{name}</bdi>
      </p>
      <div className="grid grid-cols-2 gap-2 max-md:w-full md:ms-auto md:flex md:flex-wrap">
        <Button
          variant="danger"
          disabled={busy}
          title={t("verificationdetail_rechazar_solicitud")}
          onClick={() => onDecide("rejected")}
          className={compact}
        >
          {t("mark_as_rejected")}
        </Button>
        <Button
          variant="secondary"
          disabled={busy}
          title={t("mark_as_pending")}
          onClick={() => onDecide("pending")}
          className={compact}
        >
          {t("mark_as_pending")}
        </Button>
        {/* On a phone the button of the verifier's menu floats at its end. A doctor has no menu. */}
        <Button
          icon={Check}
          loading={busy}
          onClick={() => onDecide("verified")}
          className={classes("col-span-2", !onBack && "max-md:me-14")}
        >
          {t("approve_doctor")}
        </Button>
      </div>
    </footer>
  );
}
