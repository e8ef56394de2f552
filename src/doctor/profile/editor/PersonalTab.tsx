import { Save } from "lucide-react";
import type { ComponentProps } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { DoctorLocationMap } from "@/listing/location/DoctorLocationMap";
import { Button } from "@/ui/Button";
import { Facts } from "@/ui/Facts";
import { DateField } from "@/ui/fields/DateField";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import type { ProfileText } from "./profileForm";
import type { ProfileEditor } from "./useProfileEditor";

const FIELDS: [name: ProfileText, label: TextKey, input?: Partial<ComponentProps<typeof TextField>>][] = [
  ["first_name", "first_name_label"],
  ["email", "email_account_label"],
  ["last_name", "last_name_label"],
  ["address", "clinic_address_label"],
  ["birth_date", "birth_date_label"],
  ["city", "city_label"],
  ["country", "country_residence_label"],
  ["postal_code", "zip_code_label", { autoComplete: "postal-code" }],
  ["phone", "phone_mobile_label", { inputMode: "tel", dir: "ltr" }],
  ["website", "website_label", { inputMode: "url", dir: "ltr" }],
];

export function PersonalTab({ editor }: { editor: ProfileEditor }) {
  const { t } = useI18n();
  const { form, editing, saving, bound } = editor;
  const missing = t("medicalhistory_sin_especificar");

  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        editor.saveProfile();
      }}
    >
      <TitledCard title={t("tab_personal")}>
        {editing ? (
          <div className={`${fieldGrid} items-end`}>
            {FIELDS.map(([name, label, input]) =>
              name === "email" ? (
                <Facts
                  key={name}
                  facts={[{ label: t(label), value: form.email }]}
                  missing={missing}
                  className="self-center"
                />
              ) : name === "birth_date" ? (
                <DateField key={name} label={t(label)} {...bound(name)} />
              ) : (
                <TextField key={name} label={t(label)} {...input} {...bound(name)} />
              ),
            )}
          </div>
        ) : (
          <Facts
            facts={FIELDS.map(([name, label]) => ({ label: t(label), value: form[name] }))}
            missing={missing}
            className={fieldGrid}
          />
        )}
        <div>
          <p className="mb-2.5 text-sm font-semibold">{t("geo_location_label")}</p>
          <DoctorLocationMap
            height={280}
            latitude={form.latitude}
            longitude={form.longitude}
            address={form.address}
            city={form.city}
            country={form.country}
            preciseCoords={editor.pinned}
            readOnly={!editing}
            onChange={({ latitude, longitude }) => editor.change({ latitude, longitude })}
            onOutdated={() => editor.change({ latitude: "", longitude: "" })}
          />
        </div>
        <div className="flex flex-wrap items-center gap-3 rounded-lg bg-brand-soft p-4">
          <p className="flex-1 basis-56 text-xs text-muted">
            {t("doctorprofile_manten_tu_informacion_actualizada_pa")}
          </p>
          {editing && (
            <Button type="submit" icon={Save} loading={saving} className="max-sm:w-full">
              {t("save_changes")}
            </Button>
          )}
        </div>
      </TitledCard>
    </form>
  );
}
