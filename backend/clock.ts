export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The time of one backend. Nothing else here asks the machine for it, so that a test can set it. */
export class Clock {
  private ahead = 0;

  /** The clock runs on from this moment. */
  set(moment: Date | string): void {
    this.ahead = new Date(moment).getTime() - Date.now();
  }

  now(): Date {
    return new Date(Date.now() + this.ahead);
  }

  /** Now, as answers write a moment. */
  stamp(): string {
    return this.now().toISOString();
  }

  /** An earlier moment, as answers write it: `clock.ago(3 * DAY)`. */
  ago(milliseconds: number): string {
    return new Date(this.now().getTime() - milliseconds).toISOString();
  }

  /** The calendar date here, as "2026-03-09". */
  today(): string {
    return this.now().toLocaleDateString("sv");
  }
}
