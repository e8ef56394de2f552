import * as flags from "./flags";
import type { FlagCountry } from "./phoneDialCodes";

export const flagLook = "h-4 w-6 shrink-0 rounded-[3px]";

interface FlagProps {
  country: FlagCountry;
  className?: string;
}

/** Decoration beside a name or a dial code. */
export function Flag({ country, className = flagLook }: FlagProps) {
  // biome-ignore lint/performance/noDynamicNamespaceImportAccess: that file names only the flags that are shown
  const Drawing = flags[country];
  return <Drawing aria-hidden title={country} className={className} />;
}
