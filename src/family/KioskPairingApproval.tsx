import { CircleCheck, QrCode } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { takeFocus } from "@/ui/display/takeFocus";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { Outcome } from "@/ui/Outcome";
import { listPeople } from "./care/api";
import { approveKiosk, type KioskUser } from "./pairing/api";
import { NewPersonForm } from "./pairing/NewPersonForm";
import { WhoChoices } from "./pairing/WhoChoices";

interface KioskPairingApprovalProps {
  apiUrl: string;
  /** "Bearer " and the session token: approving is done by the account itself. */
  authorization: string;
  code: string;
  /** Whether the kiosk may be taken for the own account. */
  allowSelf?: boolean;
  selfName?: string;
  onClose: () => void;
}

/** A kiosk shows a code, and one question binds it: who will use it? */
export function KioskPairingApproval({
  apiUrl,
  authorization,
  code,
  allowSelf = true,
  selfName,
  onClose,
}: KioskPairingApprovalProps) {
  const { t } = useI18n();
  const access = { apiUrl, authHeaders: { Authorization: authorization } };
  const people = useLoad(access, listPeople);
  const [step, setStep] = useState<"who" | "new">("who");
  const [pairedName, setPairedName] = useState<string>();
  const approve = useAction(access, approveKiosk, {
    failure: "kqr_error",
    inline: true,
    subject: code,
    onDone: setPairedName,
  });
  const approval = {
    busy: approve.busy,
    error: approve.error,
    onApprove: (user: KioskUser) => approve.run(code, user),
  };
  const selfLabel = selfName ? t("kqr_for_me_name", { name: selfName }) : t("kqr_for_me");

  function goTo(next: typeof step) {
    approve.clearError();
    setStep(next);
  }

  return (
    <FullScreenPage
      title={t("kqr_title")}
      icon={<QrCode size={20} aria-hidden />}
      maxWidth="lg"
      zIndex={LAYER.innerPage}
      onClose={onClose}
    >
      {pairedName !== undefined ? (
        <Outcome
          ref={takeFocus}
          tabIndex={-1}
          icon={CircleCheck}
          tone="success"
          title={t("kqr_done_title")}
          titleAs="h2"
          text={t("kqr_done_text", { name: pairedName })}
          className="pt-8"
        >
          <Button size="lg" onClick={onClose} className="w-full">
            {t("kqr_ok")}
          </Button>
        </Outcome>
      ) : step === "new" ? (
        <NewPersonForm {...approval} onBack={() => goTo("who")} />
      ) : (
        <WhoChoices
          {...approval}
          people={people}
          selfLabel={allowSelf ? selfLabel : undefined}
          onNew={() => goTo("new")}
          onCancel={onClose}
        />
      )}
    </FullScreenPage>
  );
}
