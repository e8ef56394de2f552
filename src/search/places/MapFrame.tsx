import type { ReactNode } from "react";
import { useFamilyProfile } from "@/session/familyProfile";
import { classes } from "@/ui/classes";
import { ColourDot } from "./ColourDot";

interface LegendEntry {
  colour: string;
  label: string;
}

interface MapFrameProps {
  /** A line above the map. */
  top?: ReactNode;
  legendTitle?: string;
  legend: readonly LegendEntry[];
  children: ReactNode;
}

/** A search's map with its legend: above the list on a phone, beside it and always in view on a computer. */
export function MapFrame({ top, legendTitle, legend, children }: MapFrameProps) {
  const { activeProfile } = useFamilyProfile();
  return (
    <div
      className={classes(
        "relative overflow-hidden rounded-xl border border-line bg-surface shadow-sm max-lg:order-first only:col-span-full lg:sticky",
        // The bar grows by the relative's name.
        activeProfile ? "lg:top-32" : "lg:top-22",
      )}
    >
      {top}
      <div className="h-104 lg:h-[min(40rem,100dvh-10rem)]">{children}</div>
      {/* A small map has no corner to spare. */}
      {legend.length > 0 && (
        <div className="pointer-events-none flex flex-wrap gap-x-4 gap-y-1 border-line bg-surface px-4 py-2.5 text-xs max-lg:border-t lg:absolute lg:start-3 lg:bottom-7 lg:flex-col lg:rounded-md lg:shadow-md">
          {legendTitle && <p className="font-bold">{legendTitle}</p>}
          {legend.map(({ colour, label }) => (
            <p key={label} className="flex items-center gap-2">
              <ColourDot colour={colour} />
              {label}
            </p>
          ))}
        </div>
      )}
    </div>
  );
}
