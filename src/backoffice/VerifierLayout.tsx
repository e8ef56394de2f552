import { Menu, X } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { LAYER } from "@/ui/layers/layers";
import { Sidebar } from "./frame/Sidebar";

interface VerifierLayoutProps {
  path: string;
  onNavigate: (path: string) => void;
  onLogout: () => void;
  username?: string;
  children: ReactNode;
}

/** The verifier's portal: the menu beside the page of the address. On a phone the menu slides in. */
export function VerifierLayout({ children, ...sidebar }: VerifierLayoutProps) {
  const { t } = useI18n();
  const [openAt, setOpenAt] = useState<string>();
  const open = openAt === sidebar.path;
  if (openAt !== undefined && !open) setOpenAt(undefined);

  return (
    <div className="flex min-h-dvh">
      {open && (
        <div
          aria-hidden
          onClick={() => setOpenAt(undefined)}
          style={{ zIndex: LAYER.floating }}
          className="fixed inset-0 animate-fade-in bg-navy/50 md:hidden dark:bg-black/60"
        />
      )}
      <div style={{ zIndex: LAYER.floating }} className="fixed end-3 bottom-3 md:hidden">
        <IconButton
          variant="brand"
          icon={open ? X : Menu}
          label={t("vside_open_menu")}
          aria-expanded={open}
          onClick={() => setOpenAt(open ? undefined : sidebar.path)}
        />
      </div>
      <aside
        style={{ zIndex: LAYER.floating }}
        className={classes(
          "fixed start-0 top-0 h-dvh w-72 max-w-[76%] shrink-0 overflow-y-auto border-e border-line bg-surface transition-[translate,visibility] md:sticky",
          !open && "max-md:invisible max-md:-translate-x-full max-md:rtl:translate-x-full",
        )}
      >
        <Sidebar {...sidebar} />
      </aside>
      <div className="min-w-0 flex-1">{children}</div>
    </div>
  );
}
