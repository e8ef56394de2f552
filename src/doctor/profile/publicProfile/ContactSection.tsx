/*
 * Draws the contact card of the public listing form. It keeps no values of its own: each field
 * shows what `values` holds and reports typing through `update`, so the parent's form remains the
 * single source. The portrait arrives ready made and merely takes its place in the grid.
 */
import { Contact } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { NumberField } from "@/ui/fields/NumberField";
import { TextArea } from "@/ui/fields/TextArea";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import type { ListingFields } from "./listingForm";
import { PhonePrefixSelect } from "./PhonePrefixSelect";

export function ContactSection({ values, update, portrait }: ListingFields & { portrait: ReactNode }) {
  const { t } = useI18n();
  // Gives a field its value and its handler from one name, so the two cannot point at different
  // entries. The list of names admits only fields edited as text, the years of experience among
  // them; adding a field to the card means adding its name here.
  const bound = (
    name: "clinic_name" | "phone" | "phone_prefix" | "email" | "website" | "years_experience" | "education",
  ) => ({
    value: values[name],
    // Sends just the changed entry: typing in the phone field gives an object with `phone` alone.
    // `update` therefore has to merge it into the other values, not replace them.
    onChange: (text: string) => update({ [name]: text }),
  });

  return (
    <TitledCard icon={Contact} title={t("profile_section_contact")} className="col-span-full">
      <div className={fieldGrid}>
        <TextField label={t("profile_clinic_name")} {...bound("clinic_name")} />
        <fieldset className="min-w-0">
          <legend className="mb-1.5 text-sm font-semibold">{t("profile_phone")}</legend>
          <div dir="ltr" className="relative flex flex-wrap gap-2">
            <PhonePrefixSelect {...bound("phone_prefix")} />
            <TextField
              type="tel"
              label={t("profile_phone")}
              labelHidden
              placeholder="600 123 456"
              className="flex-1 basis-32"
              {...bound("phone")}
            />
          </div>
        </fieldset>
        <TextField type="email" dir="ltr" label={t("profile_email")} {...bound("email")} />
        <TextField
          type="url"
          dir="ltr"
          label={t("profile_website")}
          placeholder={t("doctorprofileform_https")}
          {...bound("website")}
        />
        <NumberField decimals={0} label={t("profile_years_experience")} {...bound("years_experience")} />
        {portrait}
        <TextArea label={t("profile_education")} rows={2} className="col-span-full" {...bound("education")} />
      </div>
    </TitledCard>
  );
}
