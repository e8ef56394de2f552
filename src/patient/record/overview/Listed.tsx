import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { NotLoaded } from "@/ui/NotLoaded";
import type { OverviewList } from "./useOverview";
import { useWording } from "./wording";

interface ListedProps<Item> {
  list: OverviewList<Item>;
  empty: TextKey;
  children: (items: Item[]) => ReactNode;
}

/** A list once it has items. One that could not be loaded says so: it must not read as "there is none". */
export function Listed<Item>({ list: { items, retry }, empty, children }: ListedProps<Item>) {
  const { say } = useWording();
  if (items) return items.length > 0 ? children(items) : <p className="text-muted">{say(empty)}</p>;
  if (!retry) {
    return (
      <p aria-busy className="animate-pulse text-muted">
        …
      </p>
    );
  }
  return <NotLoaded onRetry={retry} />;
}
