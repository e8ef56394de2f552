import { ShieldCheck } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FormButtons } from "@/ui/fields/FormButtons";
import { AiDraftAttest } from "../AiDraftAttest";

interface AttestationPanelProps {
  approving: boolean;
  disabled: boolean;
  onApprove: () => void;
  onCancel: () => void;
}

/** The button that opens it stands at the head of a long card. */
function goThere(panel: HTMLElement | null) {
  panel?.focus({ preventScroll: true });
  panel?.scrollIntoView({ block: "center" });
}

export function AttestationPanel({ approving, disabled, onApprove, onCancel }: AttestationPanelProps) {
  const { t } = useI18n();
  const [attested, setAttested] = useState(false);
  return (
    <div ref={goThere} tabIndex={-1} className="outline-none">
      <AiDraftAttest title={t("creport_attest_title")} checked={attested} onChange={setAttested}>
        <p className="text-xs text-muted">{t("creport_validate_hint")}</p>
        <FormButtons className="mt-4" onCancel={onCancel}>
          <Button icon={ShieldCheck} loading={approving} disabled={disabled || !attested} onClick={onApprove}>
            {t("creport_validate")}
          </Button>
        </FormButtons>
      </AiDraftAttest>
    </div>
  );
}
