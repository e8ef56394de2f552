/*
 * Groups the catalog's specialties into filter options by their translated name, and reads or
 * changes a selection of ids in terms of those options. The functions return new arrays and leave
 * their input as it is.
 */
import type { RecordId } from "@/core/ids";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import type { Translate } from "@/i18n/lookup";
import type { CatalogSpecialty } from "@/listing/specialties";

/** One name of the filter, with every specialty of the catalog that is called so in this language. */
export interface SpecialtyOption {
  label: string;
  ids: RecordId[];
}

export function specialtyOptions(
  catalog: readonly CatalogSpecialty[],
  language: string,
  t?: Translate,
): SpecialtyOption[] {
  const idsByLabel = new Map<string, RecordId[]>();
  for (const { id, name } of catalog) {
    const label = translateSpecialty(name, language, t);
    // Entries without a label are skipped; those sharing one collect their ids in catalog order.
    if (label) idsByLabel.set(label, [...(idsByLabel.get(label) ?? []), id]);
  }
  return [...idsByLabel]
    .map(([label, ids]) => ({ label, ids }))
    .sort((one, other) => one.label.localeCompare(other.label, language));
}

/**
 * One id is enough.
 */
export const isSelected = (option: SpecialtyOption, selected: readonly RecordId[]) =>
  option.ids.some((id) => selected.includes(id));

export const selectedLabels = (options: readonly SpecialtyOption[], selected: readonly RecordId[]) =>
  options.filter((option) => isSelected(option, selected)).map(({ label }) => label);

/**
 * Adding cannot create duplicates: it happens only when none of the option's ids is selected.
 */
export const toggled = (option: SpecialtyOption, selected: readonly RecordId[]) =>
  isSelected(option, selected)
    ? selected.filter((id) => !option.ids.includes(id))
    : [...selected, ...option.ids];
