/*
 * Draws the inputs that together name a place, with suggestions for the locality. The form stays
 * with the caller: each change passes through `withProvince`, `withLocality` or `withPostalCode`,
 * which also empty the fields that would contradict it, and the whole new form goes to `onChange`.
 * Enter in either text field calls `onEnter`.
 */
import { type KeyboardEvent, useId } from "react";
import { PUBLIC_ACCESS } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { isEnter } from "@/ui/fields/isEnter";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { type PlaceForm, withLocality, withPostalCode, withProvince } from "./placeForm";
import { fetchLocalities, SPAIN_PROVINCES } from "./spainProvinces";

interface PlaceFieldsProps {
  form: PlaceForm;
  onChange: (form: PlaceForm) => void;
  onEnter: () => void;
  /** Suggested while no province is chosen. */
  cities: readonly string[];
  /**
   * Labels and hints of the two text fields, chosen by the caller; the province's label is fixed
   * below.
   */
  texts: Record<"locality" | "localityHint" | "postalCode" | "postalCodeHint", TextKey>;
}

/** Province, locality and postal code, as three cells of the form's grid. */
export function PlaceFields({ form, onChange, onEnter, cities, texts }: PlaceFieldsProps) {
  const { t } = useI18n();
  // Ties the locality input to its datalist. It is unique to each instance, so two forms on a page
  // don't share suggestions.
  const suggestionsId = useId();
  const localities = useLoad(PUBLIC_ACCESS, (_access, province) => fetchLocalities(province), form.province);
  // With a province chosen but its localities not there yet, the list is empty rather than filled
  // with cities from elsewhere. Duplicates are removed where it is drawn, because the names serve
  // as React keys. These are suggestions: other text can still be typed.
  const suggestions = form.province ? (shownOf(localities) ?? []) : cities;
  const searchOnEnter = (event: KeyboardEvent) => isEnter(event) && onEnter();

  return (
    <>
      <SelectField
        label={t("esp_province")}
        value={form.province}
        onChange={(province) => onChange(withProvince(form, province))}
        options={[
          { value: "", label: t("esp_all_provinces") },
          ...SPAIN_PROVINCES.map((name) => ({ value: name, label: name })),
        ]}
      />
      <TextField
        label={t(texts.locality)}
        placeholder={t(texts.localityHint)}
        list={suggestionsId}
        autoComplete="off"
        enterKeyHint="search"
        value={form.locality}
        onChange={(locality) => onChange(withLocality(form, locality))}
        onKeyDown={searchOnEnter}
      />
      <datalist id={suggestionsId}>
        {[...new Set(suggestions)].map((name) => (
          <option key={name} value={name} />
        ))}
      </datalist>
      <TextField
        label={t(texts.postalCode)}
        placeholder={t(texts.postalCodeHint)}
        inputMode="numeric"
        autoComplete="postal-code"
        enterKeyHint="search"
        maxLength={10}
        value={form.postalCode}
        onChange={(typed) => onChange(withPostalCode(form, typed))}
        onKeyDown={searchOnEnter}
      />
    </>
  );
}
