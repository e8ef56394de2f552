import { useI18n } from "@/i18n/useI18n";
import { DateField } from "@/ui/fields/DateField";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { countryNamed } from "../fields/countryDialTable";
import { PhoneField } from "../fields/PhoneField";
import { openNativePicker } from "../fields/PickerField";
import { CountryField } from "./CountryField";
import { binderOf, phoneCodeOf, type StepProps } from "./signupForm";

export function PersonalFields(step: StepProps) {
  const { t } = useI18n();
  const { formData, updateFormData } = step;
  const bound = binderOf(step);

  /** The practice's point was looked up in the former country. */
  function correctCountry(country: string) {
    const { dialCode } = countryNamed(country);
    updateFormData({ country, phoneCode: dialCode, latitude: null, longitude: null });
  }

  return (
    <div className={fieldGrid}>
      <TextField
        label={t("name")}
        placeholder={t("step1personal_ingresa_tu_nombre")}
        required
        autoComplete="given-name"
        {...bound("firstName")}
      />
      <TextField
        label={t("step1personal_apellidos")}
        placeholder={t("step1personal_ingresa_tus_apellidos")}
        required
        autoComplete="family-name"
        {...bound("lastName")}
      />
      <DateField
        label={t("step1personal_fecha_de_nacimiento")}
        autoComplete="bday"
        onClick={openNativePicker}
        {...bound("birthDate")}
      />
      <CountryField
        label={t("step1personal_pais_de_residencia")}
        value={countryNamed(formData.country).name}
        onChange={correctCountry}
      />
      <TextField
        type="email"
        dir="ltr"
        label={t("step1personal_correo_electronico")}
        placeholder={t("email_placeholder")}
        required
        autoComplete="email"
        className="col-span-full"
        {...bound("email")}
      />
      <div className="col-span-full">
        <PhoneField
          label={t("profile_phone")}
          placeholder="600 123 4567"
          lettered
          country={formData.country}
          dialCode={phoneCodeOf(formData)}
          onDialCodeChange={(phoneCode) => updateFormData({ phoneCode })}
          {...bound("phone")}
        />
      </div>
      <SelectField
        label={t("step1personal_idioma_preferido")}
        options={[
          { value: "Español", label: t("step1personal_espanol") },
          { value: "Inglés", label: t("step1personal_ingles") },
        ]}
        {...bound("language")}
      />
    </div>
  );
}
