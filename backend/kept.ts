/**
 * Data that belongs to somebody: to one person, or to the whole backend (its `People`). It is made when it is
 * first asked for and ends with its owner, so every backend starts afresh.
 */
export function kept<Owner extends object, Data>(create: (owner: Owner) => Data): (owner: Owner) => Data {
  const held = new WeakMap<Owner, { data: Data }>();
  return (owner) => {
    let entry = held.get(owner);
    if (!entry) {
      entry = { data: create(owner) };
      held.set(owner, entry);
    }
    return entry.data;
  };
}
