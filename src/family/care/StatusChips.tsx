import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { FamilyPanelEntry } from "./api";
import type { ChipRule } from "./personStatus";

/** Those of `rules` that apply to the person, in their order. */
export function StatusChips({ person, rules }: { person: FamilyPanelEntry; rules: ChipRule[] }) {
  const { t } = useI18n();
  const chips = rules.flatMap((rule) => rule(person, t) ?? []);
  return (
    <ul className="flex flex-wrap gap-2">
      {chips.map(({ text, ...look }) => (
        <li key={text} className="flex max-w-full">
          <Badge {...look}>{text}</Badge>
        </li>
      ))}
    </ul>
  );
}
