import { Languages } from "lucide-react";
import { capFirst } from "@/i18n/capFirst";
import { languageDisplayName } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { TitledCard } from "@/ui/TitledCard";
import { ToggleChip } from "../fields/ToggleChip";
import { toggled } from "../fields/toggled";
import type { CatalogEntry } from "./api";
import { LanguageFlag } from "./LanguageFlag";
import { heldId, type ListingFields } from "./listingForm";

export function LanguagesSection({ catalog, values, update }: ListingFields & { catalog: CatalogEntry[] }) {
  const { t, language } = useI18n();
  const chosen = values.language_ids;
  return (
    <TitledCard icon={Languages} title={t("profile_section_languages")}>
      <div className="flex flex-wrap gap-2">
        {catalog.map((entry) => {
          const id = heldId(chosen, entry.id);
          return (
            <ToggleChip
              key={id}
              pressed={chosen.includes(id)}
              onClick={() => update({ language_ids: toggled(chosen, id) })}
            >
              <LanguageFlag code={entry.code} />
              {capFirst(languageDisplayName(entry.code, entry.name, language))}
            </ToggleChip>
          );
        })}
      </div>
    </TitledCard>
  );
}
