import { Link2, Lock, Mail, MapPin, UserRound } from "lucide-react";
import type { ReactNode } from "react";
import { SHORTEST_PASSWORD } from "@/account/signUpRules";
import { useI18n } from "@/i18n/useI18n";
import { MEDICAL_SPECIALTIES } from "@/listing/specialties";
import { Button } from "@/ui/Button";
import { Checkbox } from "@/ui/fields/Checkbox";
import { PasswordField } from "@/ui/fields/PasswordField";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { CountryDialTable } from "../fields/countryDialTable";
import { PhoneField } from "../fields/PhoneField";
import { AppliedListing } from "../practiceListing/AppliedListing";
import { MapsLinkField } from "../practiceListing/MapsLinkField";
import type { QuickSignupForm } from "./quickSignup";

interface QuickSignupFieldsProps {
  form: QuickSignupForm;
  update: (fields: Partial<QuickSignupForm>) => void;
  onOpenListing: () => void;
  certificateField: ReactNode;
}

const choices = (names: readonly string[]) =>
  [...new Set(names)].map((name) => ({ value: name, label: name }));
const SPECIALTIES = choices(MEDICAL_SPECIALTIES);
const COUNTRIES = choices(CountryDialTable.map(({ name }) => name));

export function QuickSignupFields({ form, update, onOpenListing, certificateField }: QuickSignupFieldsProps) {
  const { t } = useI18n();
  const bound = (name: Exclude<keyof QuickSignupForm, "acceptedTerms" | "certificate" | "listing">) => ({
    value: form[name],
    onChange: (text: string) => update({ [name]: text }),
  });
  const legalLink = (href: string, name: string) => (
    <a
      href={href}
      target="_blank"
      rel="noopener noreferrer"
      className="font-semibold text-brand underline underline-offset-2"
    >
      {name}
    </a>
  );

  return (
    <>
      <TextField
        label={t("dcf_full_name")}
        placeholder={t("dcf_full_name_ph")}
        icon={UserRound}
        required
        autoComplete="name"
        {...bound("fullName")}
      />
      <div className="flex flex-col gap-2">
        <MapsLinkField
          label={t("dcf_google_link")}
          note={`(${t("dcf_optional")})`}
          icon={Link2}
          {...bound("googleMapsUrl")}
        />
        {form.googleMapsUrl.trim().length > 5 && (
          <Button variant="soft" size="sm" icon={MapPin} onClick={onOpenListing} className="self-start">
            {t("gpe_open_button")}
          </Button>
        )}
        <AppliedListing listing={form.listing} />
      </div>
      <SelectField
        label={t("dcf_specialty")}
        placeholder={t("dcf_specialty_ph")}
        options={SPECIALTIES}
        required
        {...bound("specialty")}
      />
      <SelectField
        label={t("dcf_country")}
        placeholder={t("dcf_country_ph")}
        options={COUNTRIES}
        required
        {...bound("country")}
      />
      <PhoneField
        label={t("dcf_phone")}
        placeholder="600 123 456"
        required
        country={form.country}
        dialCode={form.phoneCode}
        onDialCodeChange={(phoneCode) => update({ phoneCode })}
        {...bound("phone")}
      />
      <TextField
        type="email"
        label={t("dcf_email")}
        placeholder={t("dcf_email_ph")}
        icon={Mail}
        required
        autoComplete="email"
        {...bound("email")}
      />
      <PasswordField
        label={t("dcf_password")}
        placeholder={t("dcf_password_ph")}
        icon={Lock}
        required
        minLength={SHORTEST_PASSWORD}
        autoComplete="new-password"
        {...bound("password")}
      />
      {certificateField}
      <Checkbox
        required
        checked={form.acceptedTerms}
        onChange={(acceptedTerms) => update({ acceptedTerms })}
        label={
          <>
            {t("dcf_accept_prefix")} {legalLink("/legal/terminos", t("dcf_terms"))} {t("dcf_accept_and")}{" "}
            {legalLink("/legal/privacidad", t("dcf_privacy"))}.
          </>
        }
      />
    </>
  );
}
