/*
 * Shows the directory's filters: a notice with the recommended specialty, a text search and a row
 * of specialty chips. The caller owns the selection and the search text; this component reports
 * presses and typing and shows what comes back. The notice's button and the chips share onSelect,
 * so the recommendation is applied like any other choice.
 */
import { Sparkles } from "lucide-react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { Chip } from "@/ui/fields/Chip";
import { SearchField } from "@/ui/fields/SearchField";
import { Notice } from "@/ui/Notice";
import { DirectorySpecialtyChips, EVERYBODY, namesSpecialty } from "./specialists";

interface DirectoryFiltersProps {
  /**
   * An empty text hides the notice.
   */
  recommended: string;
  selection: string;
  /**
   * Gets the name as it stands in the chip list or the recommendation, not its translation, so the
   * selection does not depend on the language.
   */
  onSelect: (specialty: string) => void;
  search: string;
  onSearch: (search: string) => void;
}

export function DirectoryFilters({
  recommended,
  selection,
  onSelect,
  search,
  onSearch,
}: DirectoryFiltersProps) {
  const { t, language } = useI18n();
  return (
    <Card className="flex flex-col gap-3 p-4 sm:p-5">
      {recommended && (
        <Notice
          icon={Sparkles}
          action={
            <Button variant="secondary" size="sm" onClick={() => onSelect(recommended)}>
              {t("doctordirectorymod_filtrar_recomendados")}
            </Button>
          }
        >
          {t("doctordirectorymod_especialidad_sugerida_en_tu_consulta")}{" "}
          <strong>{translateSpecialty(recommended, language, t)}</strong>
        </Notice>
      )}
      <SearchField
        label={t("doctordirectorymod_buscar_por_nombre_especialidad_ciuda")}
        value={search}
        onChange={onSearch}
      />
      <div className="-mx-4 flex gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:thin]">
        {DirectorySpecialtyChips.map((chip) => {
          // Case is ignored, so a selection of "cardiology" presses a chip called "Cardiology".
          const chosen = chip.toLowerCase() === selection.toLowerCase();
          // The dot points to a recommended chip that is not chosen yet, and goes once it is.
          const marked = !chosen && namesSpecialty(chip, recommended);
          // The row scrolls sideways, so the chosen chip's ref brings it into view. The dot is
          // hidden from screen readers; the notice names the recommendation in words.
          return (
            <Chip
              key={chip}
              ref={chosen ? bringIntoView : undefined}
              pressed={chosen}
              onClick={() => onSelect(chip)}
            >
              {chip === EVERYBODY ? t("doctordirectorymod_todos") : translateSpecialty(chip, language, t)}
              {marked && <span aria-hidden className="ms-2 inline-block size-2 rounded-full bg-teal" />}
            </Chip>
          );
        })}
      </div>
    </Card>
  );
}
