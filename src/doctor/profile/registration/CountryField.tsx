import { SelectField } from "@/ui/fields/SelectField";
import { CountryDialTable } from "../fields/countryDialTable";

const COUNTRIES = CountryDialTable.map(({ flag, name }) => ({ value: name, label: `${flag} ${name}` }));

interface CountryFieldProps {
  label: string;
  /** The Spanish name. */
  value: string;
  onChange: (name: string) => void;
}

export function CountryField(props: CountryFieldProps) {
  return <SelectField {...props} options={COUNTRIES} />;
}
