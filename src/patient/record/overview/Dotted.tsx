import { Fragment } from "react";

/** Parts of a line, each in its own direction: a Spanish title would take the day out of an Arabic date. */
export function Dotted({ parts }: { parts: (string | undefined)[] }) {
  return parts.filter(Boolean).map((part, place) => (
    <Fragment key={place}>
      {place > 0 && " · "}
      <bdi>{part}</bdi>
    </Fragment>
  ));
}
