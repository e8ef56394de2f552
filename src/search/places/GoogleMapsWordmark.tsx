import { classes } from "@/ui/classes";

/** Stands beside Google's data, in the type and colours that Google asks for. */
export function GoogleMapsWordmark({ className }: { className?: string }) {
  return (
    <span
      translate="no"
      className={classes(
        "font-[Roboto,Arial,sans-serif] text-[0.75rem] font-medium tracking-normal whitespace-nowrap text-[#5E5E5E] dark:text-white",
        className,
      )}
    >
      Google Maps
    </span>
  );
}
