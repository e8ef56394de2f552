import type { MouseEvent } from "react";
import { referenceAnchor } from "./synthesis";

export function Citation({ number }: { number: number }) {
  const anchor = referenceAnchor(number);

  // Followed as a link, every citation would be one more step on the way back.
  function showReference(event: MouseEvent) {
    event.preventDefault();
    const reference = document.getElementById(anchor);
    reference?.focus({ preventScroll: true });
    reference?.scrollIntoView({ block: "nearest" });
  }

  return (
    <a
      href={`#${anchor}`}
      onClick={showReference}
      className="relative -top-1 px-0.5 text-xs font-bold text-brand hover:underline"
    >
      [{number}]
    </a>
  );
}
