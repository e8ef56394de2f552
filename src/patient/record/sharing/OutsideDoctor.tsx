import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { HistoryPinSetup } from "../pin/HistoryPinSetup";
import { ActiveLinks } from "./ActiveLinks";
import { LinkWays } from "./LinkWays";
import { useShareLink } from "./useShareLink";

interface OutsideDoctorProps {
  access: BackendAccess;
  email: string;
  onEmail: (email: string) => void;
}

/** Links for a doctor outside the platform. None is made before there is a PIN. */
export function OutsideDoctor({ access, email, onEmail }: OutsideDoctorProps) {
  const { t } = useI18n();
  const [hasPin, setHasPin] = useState(false);
  const link = useShareLink();

  return (
    <section className="flex flex-col gap-3 border-t pt-5">
      <div>
        <h2 className="text-lg font-bold">{t("followup_link_title")}</h2>
        <p className="mt-1 text-sm text-muted">{t("followup_link_hint")}</p>
      </div>
      <HistoryPinSetup {...access} onReady={setHasPin} />
      {hasPin && <LinkWays access={access} link={link} email={email} onEmail={onEmail} />}
      <ActiveLinks access={access} link={link} />
    </section>
  );
}
