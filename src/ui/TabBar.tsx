/*
 * Draws a fixed row of buttons and marks the one whose `id` equals `active`. It keeps no state: a
 * press only reports the `id` through `onChange`, and the mark moves once the caller passes a new
 * `active`.
 */
import type { ComponentProps, ReactNode } from "react";
import { classes } from "./classes";
import { LAYER } from "./layers/layers";

/**
 * The `onChange` of `nav` is left out because the one here takes an `id` instead of an event.
 */
interface TabBarProps<Id extends string> extends Omit<ComponentProps<"nav">, "onChange"> {
  tabs: readonly { id: Id; label: string; icon: ReactNode; activeIcon?: ReactNode }[];
  /**
   * Any string is accepted, so on a page that is no tab nothing is lit.
   */
  active?: string;
  onChange: (id: Id) => void;
}

/** The main places, at the foot of a phone's screen. The page keeps its room free. */
export function TabBar<Id extends string>({ tabs, active, onChange, className, ...rest }: TabBarProps<Id>) {
  // A `style` in `rest` would replace the one here as a whole, and the `zIndex` with it.
  return (
    <nav
      data-tab-bar
      style={{ zIndex: LAYER.bar }}
      className={classes(
        "fixed inset-x-0 bottom-0 border-t border-line bg-surface pb-[env(safe-area-inset-bottom)]",
        className,
      )}
      {...rest}
    >
      <div className="mx-auto flex max-w-[40rem]">
        {tabs.map(({ id, label, icon, activeIcon = icon }) => {
          // A tab without an `activeIcon` keeps its `icon` when lit.
          const lit = id === active;
          return (
            <button
              key={id}
              type="button"
              aria-current={lit ? "page" : undefined}
              onClick={() => onChange(id)}
              className={classes(
                "flex h-17 min-w-12 flex-auto flex-col items-center gap-0.5 pt-1.5 transition-colors sm:flex-1",
                lit ? "text-brand" : "text-muted",
              )}
            >
              <span className="flex h-9 shrink-0 items-center">{lit ? activeIcon : icon}</span>
              <span className="px-0.5 text-center text-[12px] leading-[1.1] font-semibold tracking-tight min-[25rem]:text-[0.75rem]">
                {label}
              </span>
              {lit && <span className="h-0.75 w-6 rounded-full bg-brand" />}
            </button>
          );
        })}
      </div>
    </nav>
  );
}
