/*
 * Draws the verifier's side menu: a heading, grouped navigation buttons, the signed-in person with
 * a logout button, and a help box with the support address. It keeps no state of its own: the
 * current path comes in as a prop, and presses go out through the callbacks. The entries come from
 * a constant table that holds translation keys, looked up on each render so that the menu follows
 * the language.
 */
import {
  Globe,
  LogOut,
  type LucideIcon,
  Mail,
  MapPinPlus,
  MessagesSquare,
  ShieldCheck,
  UserRoundCheck,
} from "lucide-react";
import { SUPPORT_EMAIL } from "@/core/settings";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { IconTile } from "@/ui/IconTile";

/**
 * A group's title and an entry's address serve as React keys, so each must stay unique among its
 * siblings. The address does double duty: it is what onNavigate receives and what is compared with
 * the current path.
 */
const VerifierMenu: { title: TextKey; items: [address: string, icon: LucideIcon, label: TextKey][] }[] = [
  {
    title: "vside_main",
    items: [
      ["/verificador", UserRoundCheck, "vside_verification"],
      ["/verificador/cargar-medicos", MapPinPlus, "vside_load_doctors"],
      ["/verificador/boletines", Mail, "vside_newsletters"],
    ],
  },
  {
    title: "vside_support",
    items: [
      ["/verificador/soporte", MessagesSquare, "vside_support_chats"],
      ["/verificador/solicitudes", Globe, "vside_web_leads"],
    ],
  },
];

interface SidebarProps {
  path: string;
  onNavigate: (path: string) => void;
  onLogout: () => void;
  username?: string;
}

/**
 * An entry is marked as current only when its address equals the path exactly. On
 * "/verificador/boletines" the entry "/verificador" therefore stays unmarked although it is a
 * prefix, and a path that is not in the table marks nothing.
 */
export function Sidebar({ path, onNavigate, onLogout, username }: SidebarProps) {
  const { t } = useI18n();
  const initials = (username || "VF").split("@")[0]!.slice(0, 2).toUpperCase();

  return (
    <div className="flex min-h-full flex-col gap-5 p-4">
      <div className="flex items-center gap-3 pt-1">
        <IconTile icon={ShieldCheck} />
        <p className="min-w-0 text-sm font-bold">
          {t("vside_panel")}
          <span className="block text-xs font-medium text-muted">TELAU · {t("vside_official")}</span>
        </p>
      </div>

      <nav aria-label={t("vside_panel")} className="flex-1 divide-y divide-line">
        {VerifierMenu.map(({ title, items }) => (
          <div key={title} className="flex flex-col gap-1 py-3 first:pt-0">
            <p className="px-3 py-1 text-xs font-bold text-muted">{t(title)}</p>
            {items.map(([address, Icon, label]) => (
              <button
                key={address}
                type="button"
                aria-current={address === path ? "page" : undefined}
                onClick={() => onNavigate(address)}
                className={classes(
                  "flex min-h-12 items-center gap-3 rounded-md px-3 py-2 text-start text-sm font-semibold transition-colors",
                  address === path ? "bg-brand-soft text-brand" : "hover:bg-sunken",
                )}
              >
                <Icon size={20} aria-hidden className="shrink-0" />
                {t(label)}
              </button>
            ))}
          </div>
        ))}
      </nav>

      <div className="flex flex-col gap-3 rounded-lg border border-line p-3">
        <div className="flex items-center gap-3">
          <Avatar fallback={initials} className="size-10" />
          <p className="min-w-0">
            <bdi className="block truncate text-sm font-semibold">{username || t("vside_verifier")}</bdi>
            <span className="block text-xs text-muted">{t("vside_verifier")} · TELAU</span>
          </p>
        </div>
        <Button variant="secondary" size="sm" icon={LogOut} onClick={onLogout}>
          {t("vside_logout")}
        </Button>
      </div>
      <div className="rounded-lg bg-brand-soft p-3 text-xs">
        <p className="text-sm font-bold">{t("vside_help")}</p>
        <p>{t("vside_help_hint")}</p>
        <a
          href={`mailto:${SUPPORT_EMAIL}`}
          className="inline-block py-1 font-semibold wrap-anywhere text-brand underline"
        >
          {SUPPORT_EMAIL}
        </a>
      </div>
      <p className="text-center text-xs text-muted italic">{t("vside_motto")}</p>
    </div>
  );
}
