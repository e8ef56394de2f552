import { Clock, Mail, ShieldCheck } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { SuccessCard } from "../fields/SuccessCard";
import { type Feature, Features } from "./Features";

const WHAT_FOLLOWS: Feature[] = [
  [Clock, "verification_in_progress", "verification_time_desc"],
  [Mail, "notify_email", "notify_email_desc"],
  [ShieldCheck, "safe_confidential", "safe_confidential_desc"],
];

interface SignupSuccessProps {
  onFinish: () => void;
  /** What has still to be done. */
  children: ReactNode;
}

export function SignupSuccess({ onFinish, children }: SignupSuccessProps) {
  const { t } = useI18n();
  return (
    <SuccessCard title={t("account_created_success")} text={t("account_received_desc")} className="max-w-4xl">
      {children}
      <Features features={WHAT_FOLLOWS} className="md:grid-cols-3" />
      <Button size="lg" onClick={onFinish}>
        {t("enter_doctor_portal")}
      </Button>
    </SuccessCard>
  );
}
