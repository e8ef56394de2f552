import { kept } from "../kept";
import type { Person } from "../people";
import type { Services } from "../services";
import type { Line } from "../sockets";

/** One for each conversation screen that a person has open. */
export const linesOf = kept((_services, _person: Person) => new Set<Line>());

export function sendTo(services: Services, person: Person, frame: object) {
  for (const line of linesOf(services, person)) line.send(frame);
}
