import type { Services } from "./services";

/**
 * Data of the whole backend, `appointmentsOf(c.var)`, or of somebody in it, `readingsOf(c.var, person)`. It is
 * made when it is first asked for and ends with its owner, so every backend starts afresh.
 */
export function kept<Owner extends [] | [owner: object], Data>(
  create: (services: Services, ...owner: Owner) => Data,
): (services: Services, ...owner: Owner) => Data {
  const held = new WeakMap<object, Data>();
  return (services, ...owner) => {
    // Each request has its own copy of the services; the people in it are always the same.
    const key = owner[0] ?? services.people;
    if (!held.has(key)) held.set(key, create(services, ...owner));
    return held.get(key)!;
  };
}
