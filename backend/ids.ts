import { randomUUID } from "node:crypto";

/** Names what one backend makes. */
export class Ids {
  /** Lower numbers are left to the demonstration's fixed records. */
  private upcoming = 1001;

  /** One row of numbers serves all kinds of records, so an id of the wrong kind finds nothing. */
  next(): number {
    return this.upcoming++;
  }

  setNext(id: number): void {
    this.upcoming = id;
  }

  /** For what opens without signing in: nobody can guess it, and no test can set it. */
  key(): string {
    return randomUUID();
  }
}
