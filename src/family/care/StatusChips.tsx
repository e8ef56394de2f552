import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { FamilyPanelEntry } from "./api";
import type { ChipRule } from "./personStatus";

interface StatusChipsProps {
  person: FamilyPanelEntry;
  rules: ChipRule[];
  /** Leaves only what is a warning, or holds for long. */
  outdated: boolean;
}

/** Those of `rules` that apply to the person, in their order. */
export function StatusChips({ person, rules, outdated }: StatusChipsProps) {
  const { t } = useI18n();
  const chips = rules.flatMap((rule) => rule(person, t) ?? []).filter((chip) => !(outdated && chip.passing));
  return (
    <ul className="flex flex-wrap gap-2 empty:hidden">
      {chips.map(({ text, passing, ...look }) => (
        <li key={text} className="flex max-w-full">
          <Badge {...look}>{text}</Badge>
        </li>
      ))}
    </ul>
  );
}
