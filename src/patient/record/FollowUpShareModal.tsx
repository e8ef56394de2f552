import { Share2, ShieldCheck } from "lucide-react";
import { useState } from "react";
import { personOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { DoctorSwitches } from "./sharing/DoctorSwitches";
import { OutsideDoctor } from "./sharing/OutsideDoctor";

interface FollowUpShareModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
}

/** The patient decides who sees the doses and the readings between two consultations. */
export function FollowUpShareModal(props: FollowUpShareModalProps) {
  return <Sharing key={personOf(props.authHeaders)} {...props} />;
}

function Sharing({ isOpen, onClose, ...access }: FollowUpShareModalProps) {
  const { t } = useI18n();
  // Only the address outlives closing: everything within the page starts anew with each opening.
  const [email, setEmail] = useState("");

  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      title={t("followup_share_title")}
      icon={<Share2 size={20} aria-hidden />}
      maxWidth="xl"
    >
      <Card className="flex flex-col gap-5 p-4 sm:p-6">
        <p className="text-sm text-muted">{t("followup_share_hint")}</p>
        <DoctorSwitches access={access} />
        <OutsideDoctor access={access} email={email} onEmail={setEmail} />
        <p className="flex gap-2 text-xs text-muted">
          <ShieldCheck size={18} aria-hidden className="shrink-0" />
          {t("followup_share_privacy")}
        </p>
      </Card>
    </FullScreenPage>
  );
}
