import type { LucideIcon } from "lucide-react";
import { type KeyboardEvent, useEffect, useRef } from "react";
import { classes } from "./classes";

interface Tab<Value extends string> {
  value: Value;
  label: string;
  icon?: LucideIcon;
  /** How many things wait there; none is not shown. */
  count?: number;
}

interface TabsProps<Value extends string> {
  /** What the tabs divide, for screen readers. */
  label: string;
  value: Value;
  onChange: (value: Value) => void;
  tabs: readonly Tab<Value>[];
  /** All in view at once, two or four to a row, and each count shows, 0 too. */
  grid?: boolean;
  className?: string;
}

/** The parts of a screen in one row that scrolls when it is too long. A name longer than the row breaks. */
export function Tabs<Value extends string>({
  label,
  value,
  onChange,
  tabs,
  grid,
  className,
}: TabsProps<Value>) {
  const row = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const chosen = value && row.current?.querySelector('[aria-selected="true"]');
    // The first tab is in view of its row as it is; a row far down must not pull the page there.
    const mayBeHidden = chosen && (chosen.previousElementSibling || row.current?.scrollLeft);
    if (mayBeHidden) chosen.scrollIntoView({ block: "nearest", inline: "nearest" });
  }, [value]);

  // The chosen tab may have left the row: the others must stay within reach.
  const tabStop = (tabs.find((tab) => tab.value === value) ?? tabs[0])?.value;

  const moveWithKeys = (event: KeyboardEvent) => {
    const towardsEnd = document.documentElement.dir === "rtl" ? "ArrowLeft" : "ArrowRight";
    if (event.key !== "ArrowLeft" && event.key !== "ArrowRight") return;
    event.preventDefault();
    const step = event.key === towardsEnd ? 1 : -1;
    const next = (tabs.findIndex((tab) => tab.value === value) + step + tabs.length) % tabs.length;
    onChange(tabs[next]!.value);
    (row.current?.children[next] as HTMLElement | undefined)?.focus();
  };

  return (
    <div
      ref={row}
      role="tablist"
      aria-label={label}
      onKeyDown={moveWithKeys}
      className={classes(
        "p-1",
        grid
          ? "grid grid-cols-2 gap-1.5 sm:grid-cols-4"
          : "flex gap-2 overflow-x-auto [scrollbar-width:none]",
        className,
      )}
    >
      {tabs.map(({ value: tab, label: text, icon: Icon, count }) => {
        const chosen = tab === value;
        return (
          <button
            key={tab}
            type="button"
            role="tab"
            aria-selected={chosen}
            tabIndex={tab === tabStop ? 0 : -1}
            onClick={() => onChange(tab)}
            className={classes(
              "flex min-h-11 max-w-full shrink-0 items-center rounded-[1.375rem] border py-1.5 text-start font-semibold transition-colors",
              grid
                ? "justify-between gap-0.5 ps-3 pe-1.5 text-xs max-sm:large-text:ps-2 max-sm:large-text:pe-0.5"
                : "gap-2 px-4 text-sm",
              chosen
                ? "border-transparent bg-brand text-white"
                : "border-line bg-surface text-muted hover:border-line-strong hover:text-ink",
            )}
          >
            {Icon && <Icon size={16} aria-hidden className="shrink-0" />}
            {text}
            {(grid ? count !== undefined : Boolean(count)) && (
              <span
                className={classes(
                  "min-w-6 rounded-full px-1.5 py-0.5 text-center text-xs",
                  chosen ? "bg-black/20" : "bg-sunken",
                )}
              >
                {count}
              </span>
            )}
          </button>
        );
      })}
    </div>
  );
}
