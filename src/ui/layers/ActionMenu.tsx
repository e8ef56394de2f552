import type { LucideIcon } from "lucide-react";
import { type ReactNode, useState } from "react";
import { classes } from "../classes";
import { bringIntoView } from "../display/bringIntoView";
import { useDismiss } from "./useDismiss";

export interface MenuAction {
  label: string;
  icon?: LucideIcon;
  disabled?: boolean;
  /** Below the label: why it can't be chosen now. */
  hint?: string;
  /** It cannot be undone: set apart from the others, in red. */
  danger?: boolean;
  run: () => unknown;
}

interface ActionMenuProps {
  /** Draws the button that opens it, with these properties. */
  button: (props: { "aria-expanded": boolean; onClick: () => void }) => ReactNode;
  heading?: string;
  actions: readonly MenuAction[];
  className?: string;
}

/** A few actions that unfold below a button, at its end side. */
export function ActionMenu({ button, heading, actions, className }: ActionMenuProps) {
  const [open, setOpen] = useState(false);
  const holder = useDismiss(open, () => setOpen(false));

  function choose({ run }: MenuAction) {
    setOpen(false);
    holder.current?.querySelector("button")?.focus();
    run();
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only hears the keyboard's focus move on
    <div
      ref={holder}
      className={classes("relative", className)}
      onBlur={({ currentTarget, relatedTarget }) => {
        if (relatedTarget && !currentTarget.contains(relatedTarget)) setOpen(false);
      }}
    >
      {button({ "aria-expanded": open, onClick: () => setOpen(!open) })}
      {open && (
        <div
          ref={bringIntoView}
          className="absolute end-0 top-full z-20 mt-2 w-max max-w-[min(18rem,75vw)] min-w-full animate-fade-in scroll-mb-24 rounded-lg border border-line bg-surface p-1.5 shadow-lg"
        >
          {heading && <p className="px-3 py-2 text-xs font-bold text-muted">{heading}</p>}
          {actions.map(({ icon: Icon, ...action }) => (
            <button
              key={action.label}
              type="button"
              disabled={action.disabled}
              onClick={() => choose(action)}
              className={classes(
                "flex min-h-11 w-full items-center gap-3 rounded-md px-3 py-1.5 text-start text-sm font-semibold disabled:cursor-not-allowed disabled:text-faint",
                action.danger ? "mt-1.5 text-danger hover:bg-danger-soft" : "enabled:hover:bg-sunken",
              )}
            >
              {Icon && <Icon size={18} aria-hidden className="shrink-0" />}
              <span>
                {action.label}
                {action.hint && <span className="block text-xs font-normal">{action.hint}</span>}
              </span>
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
