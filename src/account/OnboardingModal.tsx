import { UserRound } from "lucide-react";
import { type FormEvent, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FormError } from "@/ui/fields/FormError";
import { SelectField } from "@/ui/fields/SelectField";
import { TextArea } from "@/ui/fields/TextArea";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { EmergencyContactInput } from "./EmergencyContactInput";
import { endOnboarding } from "./firstVisit";
import { type FirstDetails, getFirstDetails, saveFirstDetails } from "./onboarding/api";
import { BirthDateSelect } from "./onboarding/BirthDateSelect";

interface OnboardingModalProps extends BackendAccess {
  onDone: () => void;
}

/** Asks a new patient once for what helps their doctors most. It can be left for later. */
export function OnboardingModal({ apiUrl, authHeaders, onDone }: OnboardingModalProps) {
  const { t } = useI18n();
  const access = { apiUrl, authHeaders };
  const stored = useLoad(access, getFirstDetails);
  const [typed, setTyped] = useState<Partial<FirstDetails>>({});
  const values = stored.status === "ready" ? { ...stored.data, ...typed } : undefined;
  const saving = useAction(access, saveFirstDetails, {
    inline: true,
    failure: "onb_error",
    onDone: finish,
  });

  const change = (part: Partial<FirstDetails>) => setTyped((now) => ({ ...now, ...part }));

  function finish() {
    endOnboarding();
    onDone();
  }

  function save(event: FormEvent) {
    event.preventDefault();
    if (!values || stored.status !== "ready") return;
    const said = [...Object.values(values), ...Object.values(stored.data)];
    if (said.every((value) => !value.trim())) finish();
    else void saving.run(values);
  }

  return (
    <FullScreenPage
      as="form"
      onSubmit={save}
      onClose={finish}
      title={t("onb_title")}
      subtitle={t("onb_sub")}
      icon={<UserRound size={20} aria-hidden />}
      maxWidth="lg"
      zIndex={LAYER.onboarding}
    >
      <Card className="flex flex-col gap-6 p-5 sm:p-6">
        {stored.status === "loading" && <LoadingState />}
        {stored.status === "failed" && <LoadFailed onRetry={stored.reload} />}
        {values && (
          <>
            <fieldset>
              <legend className="mb-1.5 text-sm font-semibold">{t("onb_dob")}</legend>
              <BirthDateSelect
                idPrefix="onb-dob"
                value={values.date_of_birth}
                onChange={(date_of_birth) => change({ date_of_birth })}
              />
            </fieldset>
            <SelectField
              label={t("gender")}
              value={values.gender}
              onChange={(gender) => change({ gender })}
              options={[
                { value: "", label: t("medicalhistory_seleccionar") },
                { value: "Femenino", label: t("female") },
                { value: "Masculino", label: t("male") },
                { value: "Otro", label: t("other") },
              ]}
            />
            <TextArea
              label={t("onb_allergies")}
              rows={2}
              value={values.allergies}
              onChange={(allergies) => change({ allergies })}
              maxLength={500}
              placeholder={t("onb_allergies_ph")}
            />
            <fieldset>
              <legend className="mb-3 text-sm font-semibold">{t("onb_emergency")}</legend>
              <EmergencyContactInput
                idPrefix="onb-emergency"
                value={values.emergency_contact}
                onChange={(emergency_contact) => change({ emergency_contact })}
              />
            </fieldset>
            <FormError text={saving.error} />
          </>
        )}
        <div className="flex flex-col gap-2">
          {values && (
            <Button type="submit" size="lg" loading={saving.busy}>
              {t("onb_save")}
            </Button>
          )}
          <Button variant="ghost" onClick={finish}>
            {t("onb_skip")}
          </Button>
        </div>
      </Card>
    </FullScreenPage>
  );
}
