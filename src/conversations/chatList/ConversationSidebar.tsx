import { LayoutGrid } from "lucide-react";
import { sameId } from "@/core/ids";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import type { Conversation, Viewer } from "../chat/records";
import { ConversationSidebarItem } from "./ConversationSidebarItem";

interface ConversationSidebarProps {
  conversations: Conversation[];
  selected: Conversation | undefined;
  viewer: Viewer;
  onOpen: (conversation: Conversation) => void;
  onDelete: (conversation: Conversation) => void;
  onShowCards: () => void;
}

/** The conversations beside the open one, where there is room for them. */
export function ConversationSidebar(props: ConversationSidebarProps) {
  const { conversations, selected, viewer, onOpen, onDelete, onShowCards } = props;
  const { t } = useI18n();
  const count = conversations.length;
  return (
    <aside
      aria-label={t("mchat_active_chats")}
      className="hidden w-80 max-w-2/5 shrink-0 flex-col border-e border-line bg-surface md:flex"
    >
      <header className="flex min-h-18 items-center gap-2 border-b border-line px-4 py-2">
        <div className="min-w-0 flex-1">
          <p className="font-bold">{t("mchat_active_chats")}</p>
          <p className="text-xs text-muted">
            {t(count === 1 ? "mchat_conv_one" : "mchat_conv_many", { count })}
          </p>
        </div>
        <Button
          variant="soft"
          size="sm"
          icon={LayoutGrid}
          title={t("mchat_back_to_cards")}
          onClick={onShowCards}
        >
          {t("mchat_cards")}
        </Button>
      </header>
      <ul className="min-h-0 flex-1 overflow-y-auto">
        {conversations.map((conversation) => (
          <ConversationSidebarItem
            key={conversation.id}
            conversation={conversation}
            isSelected={sameId(conversation.id, selected?.id)}
            viewer={viewer}
            onOpen={() => onOpen(conversation)}
            onDelete={() => onDelete(conversation)}
          />
        ))}
      </ul>
      <div className="border-t border-line p-3">
        <Button variant="ghost" onClick={onShowCards} className="w-full">
          {t("mchat_exit_cards")}
        </Button>
      </div>
    </aside>
  );
}
