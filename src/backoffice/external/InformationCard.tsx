import { Star } from "lucide-react";
import { type Ref, useId, useMemo } from "react";
import { PUBLIC_ACCESS } from "@/core/request";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { listSpecialties } from "@/listing/specialties";
import { shownOf, useLoad } from "@/session/useLoad";
import { NumberField } from "@/ui/fields/NumberField";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import type { ListingForm } from "./listing";

interface InformationCardProps {
  ref: Ref<HTMLElement>;
  apiUrl: string;
  form: ListingForm;
  onChange: (fields: Partial<ListingForm>) => void;
}

export function InformationCard({ ref, apiUrl, form, onChange }: InformationCardProps) {
  const { t, language } = useI18n();
  const suggestionsId = useId();
  const specialties = shownOf(useLoad({ ...PUBLIC_ACCESS, apiUrl }, listSpecialties));
  const suggestions = useMemo(() => {
    const names = new Set(specialties?.map(({ name }) => translateSpecialty(name, language, t)));
    return [...names].sort(new Intl.Collator(language).compare);
  }, [specialties, language, t]);

  const field = (name: Exclude<keyof ListingForm, "opening_hours">) => ({
    value: form[name],
    onChange: (value: string) => onChange({ [name]: value }),
  });
  const coordinate = { signed: true, dir: "ltr" };
  const address = { type: "url", dir: "ltr" };

  return (
    <TitledCard ref={ref} title={t("cm_info_title")}>
      <div className="grid grid-cols-1 items-end gap-4 lg:grid-cols-2">
        <TextField
          {...field("business_name")}
          required
          label={
            <>
              {t("cm_name")}{" "}
              <span aria-hidden className="text-danger">
                *
              </span>
            </>
          }
          placeholder={t("cm_name_ph")}
          className="lg:col-span-2"
        />
        <TextField
          {...field("specialty")}
          label={t("cm_specialty")}
          placeholder={t("cm_specialty_ph")}
          list={suggestionsId}
        />
        <TextField
          {...field("phone_number")}
          label={t("cm_phone")}
          type="tel"
          dir="ltr"
          placeholder="+34 910 000 000"
        />
        <NumberField {...field("google_rating")} label={t("cm_rating")} icon={Star} max={5} />
        <NumberField {...field("google_reviews_count")} label={t("cm_reviews")} decimals={0} />
        <TextField
          {...field("formatted_address")}
          label={t("cm_address")}
          placeholder={t("cm_address_ph")}
          className="lg:col-span-2"
        />
        <TextField
          {...field("website_url")}
          {...address}
          label={t("cm_website")}
          placeholder="https://www.clinica.example"
        />
        <TextField
          {...field("booking_url")}
          {...address}
          label={t("cm_booking")}
          placeholder={t("cm_booking_ph")}
        />
        <NumberField
          {...field("latitude")}
          {...coordinate}
          label={t("cm_latitude")}
          min={-90}
          max={90}
          placeholder="40.41680"
        />
        <NumberField
          {...field("longitude")}
          {...coordinate}
          label={t("cm_longitude")}
          min={-180}
          max={180}
          placeholder="-3.70380"
        />
      </div>
      <datalist id={suggestionsId}>
        {suggestions.map((name) => (
          <option key={name} value={name} />
        ))}
      </datalist>
    </TitledCard>
  );
}
