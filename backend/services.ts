import type { Clock } from "./clock";
import type { Files } from "./files";
import type { Ids } from "./ids";
import type { People } from "./people";

export interface Mail {
  to: string;
  subject: string;
  text: string;
}

/** What one backend is made of. An endpoint finds it as `c.var`. */
export interface Services {
  people: People;
  clock: Clock;
  ids: Ids;
  files: Files;
  /** The address printed at the start, without a closing slash. Links name it, never what a request claims. */
  address: string;
  sendMail: (mail: Mail) => void;
  /** Switches signing in with Google on; empty without. */
  googleClientId: string;
  /** Milliseconds between two pieces of a streamed answer. */
  pace: number;
}
