import type { ReactNode } from "react";
import { type Load, shownOf } from "@/session/useLoad";
import { NotLoaded } from "@/ui/NotLoaded";

interface LoadedListProps<Item> {
  list: Load<Item[]>;
  /** What is said when there is nothing. */
  empty?: string;
  children: (items: Item[]) => ReactNode;
}

/** A short list inside a card: awaited, failed, empty or there. */
export function LoadedList<Item>({ list, empty, children }: LoadedListProps<Item>) {
  const items = shownOf(list);
  return (
    <>
      {list.status === "failed" && <NotLoaded onRetry={list.reload} />}
      {list.status === "loading" && !items && (
        <p aria-busy className="animate-pulse py-2 text-muted">
          …
        </p>
      )}
      {list.status === "ready" && items?.length === 0 && empty && (
        <p className="py-2 text-sm text-muted">{empty}</p>
      )}
      {items && items.length > 0 && children(items)}
    </>
  );
}
