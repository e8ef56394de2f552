import { type ComponentProps, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { CountryDialTable } from "./countryDialTable";

interface PhoneFieldProps extends ComponentProps<typeof TextField> {
  label: string;
  dialCode: string;
  onDialCodeChange: (dialCode: string) => void;
  /** By its name. Of the countries that share the dial code, this one shows. */
  country: string;
  /** Each choice also names its country's two letters. */
  lettered?: boolean;
}

/** A national number with its dial code. */
export function PhoneField({
  dialCode,
  onDialCodeChange,
  country,
  lettered,
  label,
  ...number
}: PhoneFieldProps) {
  const { t } = useI18n();
  const [picked, setPicked] = useState<string>();
  const sharing = CountryDialTable.filter((row) => row.dialCode === dialCode);
  const shown =
    sharing.find(({ code }) => code === picked) ?? sharing.find(({ name }) => name === country) ?? sharing[0];

  return (
    <fieldset className="min-w-0">
      <legend className="mb-1.5 text-sm font-semibold">{label}</legend>
      <div dir="ltr" className="flex flex-wrap gap-2">
        <SelectField
          label={t("dcf_phone_code")}
          labelHidden
          value={shown?.code ?? ""}
          onChange={(code) => {
            setPicked(code);
            onDialCodeChange(CountryDialTable.find((row) => row.code === code)!.dialCode);
          }}
          options={CountryDialTable.map((row) => ({
            value: row.code,
            label: `${row.flag} ${row.dialCode}${lettered ? ` (${row.code})` : ""}`,
          }))}
          className={lettered ? "grow basis-42" : "grow basis-34"}
        />
        <TextField
          type="tel"
          autoComplete="tel-national"
          label={label}
          labelHidden
          className="grow-99 basis-36"
          {...number}
        />
      </div>
    </fieldset>
  );
}
