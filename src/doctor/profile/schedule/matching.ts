import { blockPrint, exceptionPrint, type Row, rowKey, type ScheduleLists } from "./schedule";

interface Versions<List> {
  /** What the doctor began with. */
  loaded: List;
  /** What the doctor wants. */
  working: List;
  /** The rows that saves since then were to create. Each may have arrived or not. */
  attempted: List;
  /** What the backend holds now. */
  fresh: List;
}

function match<Item extends Row>(versions: Versions<Item[]>, print: (item: Item) => string): Item[] {
  const { loaded, working, attempted, fresh } = versions;
  const isIn = (list: Item[], item: Item) => list.some((other) => rowKey(other) === rowKey(item));
  const unclaimed = fresh.filter((item) => !isIn(working, item));

  const wanted = working.flatMap((item) => {
    if (isIn(fresh, item)) return [item];
    const twin = unclaimed.findIndex((other) => print(other) === print(item));
    if (twin >= 0) return [{ ...item, id: unclaimed.splice(twin, 1)[0]!.id }];
    // Deleted on another device: it stays deleted unless it was edited here.
    const untouched = loaded.some((other) => rowKey(other) === rowKey(item) && print(other) === print(item));
    return untouched ? [] : [{ ...item, id: undefined, _tmp: rowKey(item) }];
  });
  const ours = (item: Item) => isIn(loaded, item) || attempted.some((other) => print(other) === print(item));
  return [...wanted, ...unclaimed.filter((item) => !ours(item))];
}

/**
 * The working lists with the ids that the backend has for them by now. Saved over `fresh`, they repeat no
 * creation and no deletion, and leave alone what another device has added.
 */
export function matchLists({ loaded, working, attempted, fresh }: Versions<ScheduleLists>): ScheduleLists {
  const of = <Name extends keyof ScheduleLists>(name: Name) => ({
    loaded: loaded[name],
    working: working[name],
    attempted: attempted[name],
    fresh: fresh[name],
  });
  return { blocks: match(of("blocks"), blockPrint), exceptions: match(of("exceptions"), exceptionPrint) };
}
