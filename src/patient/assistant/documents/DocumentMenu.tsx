import { EllipsisVertical, type LucideIcon } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { IconButton } from "@/ui/IconButton";
import { useDismiss } from "@/ui/layers/useDismiss";

export interface MenuEntry {
  label: string;
  icon: LucideIcon;
  onChoose: () => void;
  /** Set apart from the others, in the colour of what cannot be undone. */
  danger?: boolean;
}

interface DocumentMenuProps {
  open: boolean;
  onOpenChange: (open: boolean) => void;
  entries: MenuEntry[];
}

/** What can be done with one document of the list. */
export function DocumentMenu({ open, onOpenChange, entries }: DocumentMenuProps) {
  const { t } = useI18n();
  const holder = useDismiss(open, () => onOpenChange(false));
  return (
    <div ref={holder} className="relative">
      <IconButton
        icon={EllipsisVertical}
        label={t("patienttopnav_more_options")}
        aria-haspopup="menu"
        aria-expanded={open}
        onClick={() => onOpenChange(!open)}
        className="size-11"
      />
      {open && (
        <div
          ref={bringIntoView}
          role="menu"
          className="absolute end-0 top-full z-20 mt-1 w-60 scroll-mb-4 rounded-lg border border-line bg-surface p-1.5 shadow-lg"
        >
          {entries.map(({ label, icon: Icon, onChoose, danger }) => (
            <button
              key={label}
              type="button"
              role="menuitem"
              onClick={() => {
                onOpenChange(false);
                onChoose();
              }}
              className={classes(
                "flex min-h-11 w-full items-center gap-3 rounded-md px-3 text-start text-sm font-semibold",
                danger ? "mt-1.5 text-danger hover:bg-danger-soft" : "hover:bg-sunken",
              )}
            >
              <Icon size={18} aria-hidden className="shrink-0" />
              {label}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
