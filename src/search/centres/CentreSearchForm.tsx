/*
 * Lays out the fields and the two buttons of the centres search. It keeps no state of its own:
 * values come from the search object of useCentreSearch and changes go back through that object's
 * setters. The Search button runs the search with what the form holds at that moment, while the
 * near-me button drops the typed place and locates the browser instead.
 */
import { LocateFixed, Search } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { SelectField } from "@/ui/fields/SelectField";
import { PlaceFields } from "../places/PlaceFields";
import { COUNTRY } from "../places/placeForm";
import { SUGGESTED_CITIES } from "./cities";
import { SpecialtyMultiSelect } from "./SpecialtyMultiSelect";
import { type CentreSearchState, RADIUS_OPTIONS_KM } from "./useCentreSearch";

/**
 * The literal types kept by "as const" let these values pass as text keys instead of plain
 * strings.
 */
const PLACE_TEXTS = {
  locality: "presencial_locality",
  localityHint: "presencial_locality_ph",
  postalCode: "ss_postal",
  postalCodeHint: "ss_postal_ph",
} as const;

/** Around which place, how far, and for which specialties. */
export function CentreSearchForm({ search }: { search: CentreSearchState }) {
  const { t } = useI18n();
  // The select works with strings, so the radius goes in as "15" and comes back through Number as
  // 15. Search passes true to say that it was pressed, which ends up as byButton. Near me is
  // disabled while a search runs.
  return (
    <Card className="flex flex-col gap-5 p-4 sm:p-6">
      <div className="grid grid-cols-1 items-end gap-4 sm:grid-cols-2 lg:grid-cols-[1.7fr_1.1fr_1.5fr_1fr_0.9fr]">
        <SpecialtyMultiSelect
          options={search.options}
          selected={search.specialtyIds}
          onChange={search.setSpecialtyIds}
          className="sm:max-lg:col-span-2"
        />
        <PlaceFields
          form={search.form}
          onChange={search.setForm}
          onEnter={search.runSearch}
          cities={SUGGESTED_CITIES[COUNTRY]}
          texts={PLACE_TEXTS}
        />
        <SelectField
          label={t("presencial_radius_label")}
          value={String(search.radius)}
          onChange={(radius) => search.setRadius(Number(radius))}
          options={RADIUS_OPTIONS_KM.map((radius) => ({ value: String(radius), label: `${radius} km` }))}
        />
      </div>
      <div className="flex flex-wrap gap-3 *:grow sm:*:min-w-44 sm:*:grow-0">
        <Button icon={Search} loading={search.searching} onClick={() => search.runSearch(true)}>
          {t("ss_search")}
        </Button>
        <Button
          variant="secondary"
          icon={LocateFixed}
          loading={search.locating}
          disabled={search.searching}
          onClick={search.searchNearMe}
        >
          {t("esp_near_me")}
        </Button>
      </div>
    </Card>
  );
}
