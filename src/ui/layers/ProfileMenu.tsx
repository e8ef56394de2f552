import { ChevronDown, LogOut, type LucideIcon } from "lucide-react";
import { type ReactNode, useState } from "react";
import { classes } from "../classes";
import { useBackHandler } from "./backHandlers";
import { useDismiss } from "./useDismiss";

export interface MenuEntry {
  icon: LucideIcon;
  label: string;
  act: () => void;
  danger?: boolean;
  /** For what the bar itself offers on the other kind of screen. */
  only?: "narrow" | "wide";
}

interface ProfileMenuProps {
  name: string;
  /** Under the name, at the menu's top. */
  detail?: ReactNode;
  entries: (MenuEntry | false | undefined)[];
  /** Signing out stands apart at the end, in view however long the menu is. */
  logoutLabel: string;
  onLogout?: () => void;
  /** What the button shows: the photo and, where there is room, the name. */
  children: ReactNode;
}

/** The account button of a navigation bar and the menu that it opens. */
export function ProfileMenu({ name, detail, entries, logoutLabel, onLogout, children }: ProfileMenuProps) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  const holder = useDismiss(open, close);
  useBackHandler(open, close);

  const row = ({ icon: Icon, label, act, danger, only }: MenuEntry, position?: number) => (
    <button
      key={position}
      type="button"
      onClick={() => {
        close();
        act();
      }}
      className={classes(
        "min-h-11 w-full items-center gap-3 px-5 py-2 text-start text-sm leading-snug font-medium transition-colors -outline-offset-2 hover:bg-sunken",
        only === "wide" ? "hidden lg:flex" : only === "narrow" ? "flex lg:hidden" : "flex",
        danger && "text-danger",
      )}
    >
      <Icon size={19} aria-hidden className={classes("shrink-0", !danger && "text-muted")} />
      {label}
    </button>
  );

  return (
    <div ref={holder} className="relative">
      <button
        type="button"
        title={name}
        aria-label={name}
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        className="flex h-11 items-center gap-2 rounded-full border border-line bg-surface text-ink shadow-sm transition-colors hover:bg-sunken sm:pe-2.5"
      >
        {children}
        <ChevronDown
          size={16}
          aria-hidden
          className={classes("hidden text-muted transition-transform sm:block", open && "rotate-180")}
        />
      </button>
      {open && (
        <div className="absolute end-0 top-full z-10 mt-2 flex max-h-under-bar w-[min(21rem,100vw-2rem)] animate-fade-in flex-col overflow-hidden rounded-lg border border-line bg-surface py-2 shadow-lg">
          <div className="border-b border-line px-5 pt-2 pb-3">
            <p className="truncate font-bold">{name}</p>
            {detail && <p className="truncate text-xs text-muted">{detail}</p>}
          </div>
          <div className="min-h-0 overflow-y-auto overscroll-contain py-1">
            {entries.map((entry, position) => entry && row(entry, position))}
          </div>
          {onLogout && (
            <div className="border-t border-line pt-2">
              {row({ icon: LogOut, label: logoutLabel, act: onLogout })}
            </div>
          )}
        </div>
      )}
    </div>
  );
}
