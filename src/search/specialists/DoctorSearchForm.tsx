/*
 * Lays out the fields, buttons and quick choices of the specialist search, while the state and the
 * searching itself belong to `search`. Choosing a specialty, in the combobox or by a chip, calls
 * `searchFromForm` at once. Changes to the place only go to `setForm` and wait for Enter, the
 * search button or the next choice of specialty.
 */
import { LocateFixed, Search } from "lucide-react";
import { useId } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Chip } from "@/ui/fields/Chip";
import { FieldFrame } from "@/ui/fields/FieldFrame";
import { PlaceFields } from "../places/PlaceFields";
import { SEARCH_CITIES } from "./cities";
import { SpecialtyCombobox } from "./SpecialtyCombobox";
import { specialtyChipLabel } from "./specialties";
import type { DoctorSearchState } from "./useDoctorSearch";
import { QUICK_SPECIALTIES } from "./vocabulary";

/**
 * Translation keys, not finished texts. `as const` keeps them as literal types, where they would
 * otherwise widen to plain strings.
 */
const PLACE_TEXTS = {
  locality: "esp_locality",
  localityHint: "esp_locality_ph",
  postalCode: "esp_postal",
  postalCodeHint: "esp_postal_ph",
} as const;

/** Which specialist, and where. */
export function DoctorSearchForm({ search }: { search: DoctorSearchState }) {
  const { t, language } = useI18n();
  // Ties the label to the combobox, with an id that stays unique if the form is on the page twice.
  const specialtyId = useId();
  // `specialties` is a list although the combobox is `single`: an empty one means all of them and
  // presses the first chip, and otherwise the chips compare their name with item 0.
  const { specialties, searching, searchFromForm } = search;

  // Chips pass the new list along, because `specialties` still holds the old one during this
  // render. The search button passes the present list and adds `true`, which the chips leave out.
  return (
    <Card className="flex flex-col gap-5 p-4 sm:p-6">
      <div className="grid items-end gap-4 sm:grid-cols-3 lg:grid-cols-[1.7fr_1fr_1.3fr_0.9fr]">
        <FieldFrame id={specialtyId} label={t("esp_specialty_label")} className="sm:max-lg:col-span-3">
          <SpecialtyCombobox id={specialtyId} single selected={specialties} onChange={searchFromForm} />
        </FieldFrame>
        <PlaceFields
          form={search.form}
          onChange={search.setForm}
          onEnter={searchFromForm}
          cities={SEARCH_CITIES}
          texts={PLACE_TEXTS}
        />
      </div>
      <div className="flex flex-wrap gap-3 *:grow sm:*:min-w-44 sm:*:grow-0">
        <Button icon={Search} loading={searching} onClick={() => searchFromForm(specialties, true)}>
          {t("esp_search")}
        </Button>
        <Button variant="secondary" icon={LocateFixed} disabled={searching} onClick={search.searchNearMe}>
          {t("esp_near_me")}
        </Button>
      </div>
      <fieldset className="min-w-0">
        <legend className="text-sm font-semibold">{t("esp_which")}</legend>
        <div className="-mx-4 mt-1.5 flex gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] md:flex-wrap">
          <Chip pressed={specialties.length === 0} onClick={() => searchFromForm([])}>
            {t("esp_all_f")}
          </Chip>
          {QUICK_SPECIALTIES.map((name) => (
            <Chip key={name} pressed={specialties[0] === name} onClick={() => searchFromForm([name])}>
              {specialtyChipLabel(name, language)}
            </Chip>
          ))}
        </div>
      </fieldset>
    </Card>
  );
}
