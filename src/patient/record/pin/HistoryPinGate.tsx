import { Lock } from "lucide-react";
import { useState } from "react";
import type { PatientProfile } from "@/health/patientProfile";
import { twoLetterLanguage } from "@/i18n/language";
import { useI18n } from "@/i18n/useI18n";
import { onDemand } from "@/session/onDemand";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { LoadingState } from "@/ui/LoadingState";
import { TitledCard } from "@/ui/TitledCard";
import type { FullHealthRecord } from "../overview/api";
import { getFullRecord, type RecordLink } from "./api";
import type { FirstSection } from "./HistoryTabs";
import { PinField } from "./PinField";
import { gateFailureOf, isPin } from "./pin";

// Somebody in an emergency must not wait for code that most visitors never need.
const HistoryTabs = onDemand(async () => (await import("./HistoryTabs")).HistoryTabs, <LoadingState />);

interface HistoryPinGateProps {
  apiUrl: string;
  /** Give each link a gate of its own, with `key`. */
  link: RecordLink;
  /** What the page knows of the patient already. */
  profile: Partial<PatientProfile>;
  /** Stands above the form, and is the first tab afterwards. */
  first?: FirstSection;
}

/** Opens the whole record for a visitor who knows the PIN. Neither is stored. */
export function HistoryPinGate({ apiUrl, link, profile, first }: HistoryPinGateProps) {
  const { t, language } = useI18n();
  const [pin, setPin] = useState("");
  const [record, setRecord] = useState<FullHealthRecord>();
  const [hasNoPin, setHasNoPin] = useState(false);
  const check = useAction({ apiUrl, authHeaders: {} }, getFullRecord, {
    failure: (error) => t(gateFailureOf(error)),
    inline: true,
    repeat: "replace",
    onDone: setRecord,
    onFailed: (error) => setHasNoPin(gateFailureOf(error) === "hp_no_pin"),
  });

  if (record) return <HistoryTabs apiUrl={apiUrl} profile={profile} data={record} first={first} />;

  return (
    <div className="flex flex-col gap-4">
      {first && (
        <section>
          <h2 className="mb-3 text-xl font-bold">{first.label}</h2>
          {first.content}
        </section>
      )}
      <TitledCard icon={Lock} title={t("hp_title")} className="print:hidden">
        {hasNoPin ? (
          <p role="status" className="text-sm text-muted">
            {t("hp_no_pin")}
          </p>
        ) : (
          <form
            className="flex flex-col gap-4"
            onSubmit={(event) => {
              event.preventDefault();
              if (isPin(pin)) void check.run(link, twoLetterLanguage(language), pin);
            }}
          >
            <p className="text-sm text-muted">{t("hp_hint")}</p>
            <PinField
              label={t("hp_label")}
              labelHidden
              value={pin}
              onChange={(text) => {
                setPin(text);
                check.clearError();
              }}
              className="[&_input]:text-3xl"
            />
            <FormError text={check.error} />
            <Button type="submit" size="lg" disabled={!isPin(pin)} loading={check.busy}>
              {t("hp_open")}
            </Button>
          </form>
        )}
      </TitledCard>
    </div>
  );
}
