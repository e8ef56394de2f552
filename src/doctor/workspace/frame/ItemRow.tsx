import {
  BookOpenCheck,
  CalendarDays,
  ChevronLeft,
  ChevronRight,
  Ellipsis,
  FileUp,
  House,
  type LucideIcon,
  MessagesSquare,
  NotebookText,
  Pill,
  ReceiptEuro,
  UsersRound,
} from "lucide-react";
import { type RefObject, useEffect, useRef, useState } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { isFeatureEnabled } from "@/session/features";
import { classes } from "@/ui/classes";

interface Item {
  id: string;
  label: TextKey;
  icon: LucideIcon;
  /** What it opens, where that is not the screen of its id; an address begins with "/". */
  opens?: string;
}

const ITEMS: Item[] = [
  { id: "home", label: "dnav_home", icon: House },
  { id: "patients", label: "dnav_patients", icon: UsersRound },
  { id: "agenda", label: "dnav_agenda", icon: CalendarDays },
  {
    id: "chat",
    label: "dnav_consults",
    icon: MessagesSquare,
    opens: isFeatureEnabled("chat") ? "/medical-chat" : "agenda",
  },
  { id: "search", label: "dnav_evidence", icon: BookOpenCheck },
  { id: "copilot", label: "dnav_upload", icon: FileUp, opens: "upload" },
  { id: "reports", label: "dnav_reports", icon: NotebookText },
  ...(isFeatureEnabled("alerts")
    ? [{ id: "alerts", label: "dnav_treatments", icon: Pill, opens: "/notifications" } satisfies Item]
    : []),
  { id: "accounting", label: "dnav_accounting", icon: ReceiptEuro },
  { id: "more", label: "dnav_more", icon: Ellipsis },
];

interface ItemRowProps {
  active: string;
  onOpen: (target: string) => void;
}

/** One row that scrolls sideways where it does not fit, and shows that it does; the lit item is always in view. */
export function ItemRow({ active, onOpen }: ItemRowProps) {
  const { t } = useI18n();
  const row = useRef<HTMLDivElement>(null);
  const hidden = useHiddenEnds(row);

  useEffect(() => {
    const lit = active && row.current?.querySelector("[aria-current]");
    if (lit) lit.scrollIntoView({ block: "nearest", inline: "center" });
  }, [active]);

  return (
    <nav className="relative h-full min-w-0 flex-auto">
      <div
        ref={row}
        className="flex h-full overflow-x-auto mask-x-from-[calc(100%-1rem)] [scrollbar-width:none]"
      >
        <div className="mx-auto flex h-full px-3">
          {ITEMS.map(({ id, label, icon: Icon, opens = id }) => {
            const lit = id === active;
            return (
              <button
                key={id}
                type="button"
                aria-current={lit ? "page" : undefined}
                onClick={() => onOpen(opens)}
                className={classes(
                  "group relative flex h-full shrink-0 flex-col items-center justify-center gap-1 px-1.5 2xl:px-2.5 text-[0.75rem] leading-none font-semibold whitespace-nowrap transition-colors",
                  lit ? "text-brand" : "text-muted hover:text-ink",
                )}
              >
                <span
                  className={classes(
                    "flex h-8 w-11 items-center justify-center rounded-md transition-colors",
                    lit ? "bg-brand-soft" : "group-hover:bg-sunken",
                  )}
                >
                  <Icon size={20} aria-hidden />
                </span>
                {t(label)}
                {lit && <span className="absolute inset-x-2.5 bottom-0 h-0.75 rounded-t-full bg-brand" />}
              </button>
            );
          })}
        </div>
      </div>
      {hidden.first && <MoreItems at="first" row={row} />}
      {hidden.last && <MoreItems at="last" row={row} />}
    </nav>
  );
}

type End = "first" | "last";

const itemAt = (end: End, row: RefObject<HTMLElement | null>) =>
  row.current?.querySelector(`button:${end}-child`);

/** Whether the row's first and last item are scrolled out of it. */
function useHiddenEnds(row: RefObject<HTMLElement | null>) {
  const [hidden, setHidden] = useState({ first: false, last: false });
  useEffect(() => {
    const observer = new IntersectionObserver(
      (entries) => {
        for (const { target, intersectionRatio } of entries) {
          const end: End = target === itemAt("first", row) ? "first" : "last";
          setHidden((ends) => ({ ...ends, [end]: intersectionRatio < 0.9 }));
        }
      },
      { root: row.current, threshold: 0.9 },
    );
    for (const end of ["first", "last"] as const) observer.observe(itemAt(end, row)!);
    return () => observer.disconnect();
  }, [row]);
  return hidden;
}

/** For the mouse, which can't scroll sideways: the keyboard brings every item into view by itself. */
function MoreItems({ at, row }: { at: End; row: RefObject<HTMLElement | null> }) {
  const Icon = at === "first" ? ChevronLeft : ChevronRight;
  return (
    <button
      type="button"
      tabIndex={-1}
      aria-hidden
      onClick={() => itemAt(at, row)?.scrollIntoView({ block: "nearest", behavior: "smooth" })}
      className={classes(
        "absolute inset-y-0 flex w-8 items-center justify-center bg-surface text-brand hover:text-brand-strong",
        at === "first" ? "start-0" : "end-0",
      )}
    >
      <Icon size={20} className="rtl:-scale-x-100" />
    </button>
  );
}
