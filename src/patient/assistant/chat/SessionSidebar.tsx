import { SquarePen, Trash2 } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { SearchField } from "@/ui/fields/SearchField";
import { IconButton } from "@/ui/IconButton";
import { IconTile } from "@/ui/IconTile";
import { ChatHelpButton } from "./ChatHelp";
import type { Assistant } from "./conversation";
import { type SessionListItem, sessionItems } from "./sessionList";
import { topicOf } from "./sessionTopics";

interface SessionSidebarProps extends Pick<Assistant, "sessions" | "currentSessionId" | "deleteSession"> {
  onOpen: (id: string) => void;
  onNew: () => void;
  onHelp: () => void;
}

/** The patient's conversations, with the way to a new one. */
export function SessionSidebar({
  sessions,
  currentSessionId,
  deleteSession,
  onOpen,
  onNew,
  onHelp,
}: SessionSidebarProps) {
  const i18n = useI18n();
  const { t } = i18n;
  const [search, setSearch] = useState("");
  const items = sessionItems(sessions, search, i18n);

  function askToDelete(id: string) {
    if (window.confirm(t("patientchat_deseas_eliminar_esta_consulta_del"))) deleteSession(id);
  }

  return (
    <div className="flex h-full flex-col gap-4 pt-4">
      <Button icon={SquarePen} onClick={onNew} className="mx-4">
        {t("patientchat_nueva_consulta")}
      </Button>
      <div className="flex flex-col gap-2 px-4">
        <div className="flex min-h-10 items-center justify-between gap-2">
          <h2 className="text-sm font-bold">{t("patientchat_ultimas_conversaciones")}</h2>
          <ChatHelpButton onClick={onHelp} className="px-2! max-lg:hidden" />
        </div>
        <SearchField value={search} onChange={setSearch} label={t("patientchat_buscar_conversaciones")} />
      </div>
      {items.length > 0 ? (
        <ul className="min-h-0 flex-1 space-y-1 overflow-y-auto overscroll-contain px-2 pb-4 lg:pb-20">
          {items.map((item) => (
            <SessionRow
              key={item.id}
              item={item}
              open={item.id === currentSessionId}
              onOpen={() => onOpen(item.id)}
              onDelete={() => askToDelete(item.id)}
            />
          ))}
        </ul>
      ) : (
        <p className="px-6 py-8 text-center text-sm text-pretty text-muted">
          {t(
            sessions.length > 0
              ? "patientchat_no_se_encontraron_conversaciones"
              : "patientchat_no_conversations_yet",
          )}
        </p>
      )}
    </div>
  );
}

interface SessionRowProps {
  item: SessionListItem;
  open: boolean;
  onOpen: () => void;
  onDelete: () => void;
}

function SessionRow({ item, open, onOpen, onDelete }: SessionRowProps) {
  const { t } = useI18n();
  const { icon: Icon, hue } = topicOf(`${item.title} ${item.preview}`);
  return (
    <li className={classes("group relative rounded-md", open ? "bg-brand-soft" : "hover:bg-sunken")}>
      <button
        type="button"
        aria-current={open || undefined}
        onClick={onOpen}
        className="flex min-h-16 w-full items-center gap-3 rounded-md px-2.5 py-2 text-start group-focus-within:pe-12 group-hover:pe-12 [@media(hover:none)]:pe-12"
      >
        <IconTile icon={Icon} hue={hue} />
        <span className="min-w-0 flex-1">
          <span className="flex items-baseline gap-2">
            <span dir="auto" className="min-w-0 flex-1 truncate text-sm font-semibold rtl:text-right">
              {item.title}
            </span>
            <span className="shrink-0 text-xs text-muted">{item.time}</span>
          </span>
          <span dir="auto" className="block truncate text-xs text-muted rtl:text-right">
            {item.preview}
          </span>
        </span>
      </button>
      {/* Where nothing can hover, the button would never show. */}
      <IconButton
        icon={Trash2}
        label={t("patientchat_eliminar_conversacion")}
        onClick={onDelete}
        className="absolute inset-y-0 end-1 my-auto size-10 opacity-0 hover:text-danger transition-opacity group-hover:opacity-100 focus-visible:opacity-100 [@media(hover:none)]:opacity-100"
      />
    </li>
  );
}
