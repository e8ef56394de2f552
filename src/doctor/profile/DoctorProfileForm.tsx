import { IdCard, Save } from "lucide-react";
import type { ReactNode } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import type { DoctorListing } from "@/listing/doctorListing";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { SaveBar } from "@/ui/fields/SaveBar";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { LoadingState } from "@/ui/LoadingState";
import { NotLoaded } from "@/ui/NotLoaded";
import { Screen } from "@/ui/Screen";
import { Spinner } from "@/ui/Spinner";
import { TitledCard } from "@/ui/TitledCard";
import { SuccessCard } from "./fields/SuccessCard";
import { useHandOver } from "./fields/useHandOver";
import { loadCatalogs } from "./publicProfile/api";
import { ContactSection } from "./publicProfile/ContactSection";
import { InsurersSection } from "./publicProfile/InsurersSection";
import { LanguagesSection } from "./publicProfile/LanguagesSection";
import { LocationSection } from "./publicProfile/LocationSection";
import { PortraitField } from "./publicProfile/PortraitField";
import { SpecialtiesSection } from "./publicProfile/SpecialtiesSection";
import { useListingForm } from "./publicProfile/useListingForm";

interface DoctorProfileFormProps extends BackendAccess {
  /** Without one, the form creates the listing. */
  existingProfile?: DoctorListing;
  /** At once after each write, also when the form has been left. */
  onProfileUpdated?: () => void;
  /** Once the doctor has seen that it is saved. */
  onSaved: (listing: DoctorListing) => void;
  onBack?: () => void;
  headerExtra?: ReactNode;
  /** Stands under the form, and goes with it. */
  children?: ReactNode;
}

const PROFILE_MODALITY_OPTIONS = ["video", "in_person", "both"] as const;
const HAND_OVER_MS = 1200;

/** What patients find in the search: creates the doctor's listing, or edits it. */
export function DoctorProfileForm(props: DoctorProfileFormProps) {
  const { existingProfile, onProfileUpdated, onSaved, onBack, headerExtra, children, ...access } = props;
  const { t } = useI18n();
  const catalogs = useLoad(access, loadCatalogs);
  const { mode, fields, upload, saved, ...form } = useListingForm(access, existingProfile, onProfileUpdated);
  const { values, update } = fields;
  useHandOver(saved !== undefined, HAND_OVER_MS, () => onSaved(saved!));

  if (saved) {
    return (
      <div className="px-4 py-12">
        <SuccessCard title={t(`profile_saved_${mode}_title`)} text={t("profile_saved_desc")}>
          <p className="flex items-center gap-2 text-sm text-muted">
            <Spinner className="text-brand" />
            {t("profile_saved_reloading")}
          </p>
        </SuccessCard>
      </div>
    );
  }

  return (
    <Screen
      as="main"
      title={t(`profile_${mode}_title`)}
      subtitle={t(`profile_${mode}_subtitle`)}
      onBack={onBack}
      backLabel={t("profile_back")}
      actions={headerExtra}
    >
      {catalogs.status === "ready" ? (
        <form
          onSubmit={(event) => {
            event.preventDefault();
            form.submit();
          }}
          className="flex flex-col gap-4"
        >
          <TitledCard icon={IdCard} title={t("profile_section_basic")}>
            <div className={fieldGrid}>
              <TextField
                label={t("profile_full_name")}
                placeholder={t("profile_full_name_placeholder")}
                required
                value={values.full_name}
                onChange={(full_name) => update({ full_name })}
              />
              <SelectField
                label={t("profile_modality")}
                value={values.modality}
                onChange={(modality) => update({ modality })}
                options={PROFILE_MODALITY_OPTIONS.map((value) => ({
                  value,
                  label: t(`profile_modality_${value}`),
                }))}
              />
            </div>
          </TitledCard>
          <LocationSection {...fields} access={access} />
          {catalogs.data.incomplete && (
            <NotLoaded message={t("profile_err_network")} onRetry={catalogs.reload} />
          )}
          <div className="grid grid-cols-1 gap-4 lg:grid-cols-2">
            <SpecialtiesSection {...fields} catalog={catalogs.data.specialties} />
            <LanguagesSection {...fields} catalog={catalogs.data.languages} />
            <InsurersSection {...fields} catalog={catalogs.data.insurers} />
            <ContactSection
              {...fields}
              portrait={
                <PortraitField
                  address={values.avatar_url}
                  onChange={(avatar_url) => update({ avatar_url })}
                  upload={mode === "edit" ? upload : undefined}
                />
              }
            />
          </div>
          <FormError key={form.round} text={form.error} />
          <SaveBar>
            <Button type="submit" icon={Save} loading={form.saving} className="max-sm:flex-1">
              {t(`profile_submit_${mode}`)}
            </Button>
          </SaveBar>
        </form>
      ) : (
        <LoadingState label={t("profile_loading_catalogs")} />
      )}
      {children}
    </Screen>
  );
}
