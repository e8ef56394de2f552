import { Stethoscope } from "lucide-react";
import { useState } from "react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Checkbox } from "@/ui/fields/Checkbox";
import { SearchField } from "@/ui/fields/SearchField";
import { TitledCard } from "@/ui/TitledCard";
import { toggled } from "../fields/toggled";
import type { CatalogEntry } from "./api";
import { heldId, type ListingFields } from "./listingForm";

export function SpecialtiesSection({ catalog, values, update }: ListingFields & { catalog: CatalogEntry[] }) {
  const { t, language } = useI18n();
  const [search, setSearch] = useState("");
  const chosen = values.specialty_ids;
  const found = catalog
    .map(({ id, name }) => ({ id: heldId(chosen, id), name: translateSpecialty(name, language, t) }))
    .filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()));

  return (
    <TitledCard icon={Stethoscope} title={t("profile_section_specialties")} className="col-span-full">
      <SearchField
        label={t("profile_search_specialty")}
        value={search}
        onChange={setSearch}
        onKeyDown={(event) => event.key === "Enter" && event.preventDefault()}
      />
      <div className="-mt-2 grid max-h-72 auto-rows-max grid-cols-1 gap-x-4 overflow-y-auto rounded-lg border border-line px-4 py-1 sm:grid-cols-2">
        {found.map(({ id, name }) => (
          <Checkbox
            key={id}
            label={name}
            checked={chosen.includes(id)}
            onChange={() => update({ specialty_ids: toggled(chosen, id) })}
          />
        ))}
        {found.length === 0 && <p className="py-3 text-sm text-muted">{t("profile_no_results")}</p>}
      </div>
    </TitledCard>
  );
}
