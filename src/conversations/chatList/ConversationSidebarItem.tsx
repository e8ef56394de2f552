import { Trash2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Avatar, initialOf } from "@/ui/Avatar";
import { Counter } from "@/ui/Counter";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { flatName, otherRoleKey, pendingCount, previewText } from "../chat/conversation";
import type { Conversation, Viewer } from "../chat/records";
import { SHOWN_ON_HOVER } from "../chat/shownOnHover";

interface ConversationSidebarItemProps {
  conversation: Conversation;
  isSelected: boolean;
  viewer: Viewer;
  onOpen: () => void;
  onDelete: () => void;
}

export function ConversationSidebarItem(props: ConversationSidebarItemProps) {
  const { conversation, isSelected, viewer } = props;
  const { t } = useI18n();
  const name = flatName(conversation, viewer.role) || t(otherRoleKey(viewer.role));
  const count = pendingCount(conversation, viewer);
  const pending = count > 0;
  const resting = pending ? "border-s-success bg-success-soft" : "border-s-transparent hover:bg-sunken";

  return (
    <li
      className={classes(
        "group flex items-center border-s-4 transition-colors",
        isSelected ? "border-s-brand bg-brand-soft" : resting,
      )}
    >
      <button
        type="button"
        aria-current={isSelected || undefined}
        onClick={props.onOpen}
        className="flex min-w-0 flex-1 items-center gap-3 py-3 ps-3 text-start -outline-offset-2"
      >
        <span className="relative">
          <Avatar vivid fallback={initialOf(name)} className="size-11" />
          {pending && (
            <span className="absolute end-0 top-0 size-3 animate-pulse rounded-full bg-success ring-2 ring-surface" />
          )}
        </span>
        <span className="min-w-0 flex-1">
          <span className="flex items-center justify-between gap-2">
            <span dir="auto" className={classes("truncate text-sm", (isSelected || pending) && "font-bold")}>
              {name}
            </span>
            {pending && <Counter tone="success">{count}</Counter>}
          </span>
          <span dir="auto" className="block w-fit max-w-full truncate text-xs text-muted">
            {pending && "[Pendiente] "}
            {previewText(conversation.last_message) || "Sin mensajes"}
          </span>
        </span>
      </button>
      <IconButton
        icon={Trash2}
        label={t("mchat_delete_conv")}
        onClick={props.onDelete}
        className={SHOWN_ON_HOVER}
      />
    </li>
  );
}
