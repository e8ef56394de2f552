import { SearchField } from "@/ui/fields/SearchField";
import { Tabs } from "@/ui/Tabs";

interface ResultFiltersProps<Tab extends string> {
  /** What the tabs divide, for screen readers. */
  label: string;
  tabs: readonly { value: Tab; label: string; count: number }[];
  tab: Tab;
  onTab: (tab: Tab) => void;
  nameLabel: string;
  name: string;
  onName: (name: string) => void;
}

/** Narrows what a search has found, by kind and by name, without asking again. */
export function ResultFilters<Tab extends string>({
  label,
  tabs,
  tab,
  onTab,
  nameLabel,
  name,
  onName,
}: ResultFiltersProps<Tab>) {
  return (
    <div className="flex flex-col gap-3 md:flex-row md:items-center md:justify-between">
      <Tabs
        label={label}
        value={tab}
        onChange={onTab}
        tabs={tabs.map(({ value, label, count }) => ({ value, label: `${label} (${count})` }))}
        className="-mx-1"
      />
      <SearchField
        deferred
        label={nameLabel}
        value={name}
        onChange={onName}
        className="md:w-72 md:shrink-0"
      />
    </div>
  );
}
