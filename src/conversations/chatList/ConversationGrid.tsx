import { MessagesSquare, Plus, Search } from "lucide-react";
import { useState } from "react";
import { useNavigate } from "react-router";
import { type RecordId, sameId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { ReviewModal } from "@/listing/reviews/ReviewModal";
import { failureText } from "@/session/failureText";
import { type Load, shownOf, useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { EmptyState } from "@/ui/EmptyState";
import { SearchField } from "@/ui/fields/SearchField";
import { Notice } from "@/ui/Notice";
import { Screen } from "@/ui/Screen";
import { listRatedConversations } from "../chat/api";
import { searchConversations } from "../chat/conversation";
import type { Conversation, Viewer } from "../chat/records";
import { ConversationCard } from "./ConversationCard";

const GRID = "grid grid-cols-1 gap-4 sm:grid-cols-2 lg:grid-cols-3 xl:grid-cols-4";

interface ConversationGridProps extends BackendAccess {
  list: Load<Conversation[]>;
  viewer: Viewer;
  onSelectConversation: (conversation: Conversation) => void;
  onDeleteConversation: (conversation: Conversation) => void;
  /** Only for those who may. */
  onCreateConversation?: () => void;
  onStartVideoCall?: (conversation: Conversation) => void;
}

/** All conversations as cards. */
export function ConversationGrid(props: ConversationGridProps) {
  const { apiUrl, list, viewer, onCreateConversation } = props;
  const { t } = useI18n();
  const navigate = useNavigate();
  const isDoctor = viewer.role === "doctor";
  const [search, setSearch] = useState("");
  const ratedBefore = shownOf(useLoad(isDoctor ? undefined : props, listRatedConversations)) ?? [];
  const [ratedNow, setRatedNow] = useState<RecordId[]>([]);
  const [rating, setRating] = useState<{ id: RecordId; name: string }>();

  const found = searchConversations(shownOf(list) ?? [], viewer.role, search);
  const newConversation = onCreateConversation && (
    <Button icon={Plus} onClick={onCreateConversation} className="max-sm:grow">
      {t("mchat_new_conv")}
    </Button>
  );
  const findDoctor = !isDoctor && (
    <Button icon={Search} onClick={() => void navigate("/paciente/especialistas")}>
      {t("empty_find_doctor")}
    </Button>
  );

  function body() {
    if (list.status === "loading") {
      return (
        <div aria-busy="true" className={GRID}>
          {[1, 2, 3, 4].map((place) => (
            <div key={place} className="h-72 animate-pulse rounded-xl bg-sunken" />
          ))}
        </div>
      );
    }
    if (list.status === "failed") {
      const retry = (
        <Button variant="secondary" size="sm" onClick={list.reload}>
          {t("retry")}
        </Button>
      );
      return (
        <Notice tone="danger" title={t("mchat_err_load_convs_title")} action={retry}>
          {failureText(list.error, t, "mchat_err_load_convs")}
        </Notice>
      );
    }
    if (found.length === 0) {
      const hint = isDoctor ? "mchat_empty_doctor" : "mchat_empty_patient_cta";
      return (
        <EmptyState
          icon={search ? Search : MessagesSquare}
          title={t(search ? "mchat_no_results" : "mchat_no_convs")}
          text={t(search ? "mchat_try_other" : hint)}
          action={!search && (newConversation ?? findDoctor)}
          className="rounded-xl border border-dashed border-line-strong"
        />
      );
    }
    return (
      <div className={GRID}>
        {found.map((conversation) => (
          <ConversationCard
            key={conversation.id}
            conversation={conversation}
            viewer={viewer}
            reviewed={[...ratedBefore, ...ratedNow].some((id) => sameId(id, conversation.id))}
            onSelectChat={props.onSelectConversation}
            onStartVideoCall={props.onStartVideoCall}
            onDeleteConversation={props.onDeleteConversation}
            onReview={isDoctor ? undefined : ({ id }, name) => setRating({ id, name })}
          />
        ))}
      </div>
    );
  }

  return (
    <div className="min-w-0 flex-1 overflow-y-auto">
      <Screen
        title={t(isDoctor ? "mchat_my_patients" : "mchat_my_doctors")}
        subtitle={t(isDoctor ? "mchat_list_sub_doctor" : "mchat_list_sub_patient")}
        maxWidth="7xl"
      >
        <div className="flex flex-wrap justify-between gap-3">
          <SearchField
            label={t(isDoctor ? "mchat_search_patient" : "mchat_search_doctor")}
            value={search}
            onChange={setSearch}
            className="w-full sm:w-80"
          />
          {newConversation}
        </div>
        {body()}
      </Screen>
      {rating && (
        <ReviewModal
          apiUrl={apiUrl}
          conversationId={rating.id}
          doctorName={rating.name}
          onClose={() => setRating(undefined)}
          onDone={(id) => {
            setRatedNow([...ratedNow, id]);
            setRating(undefined);
          }}
        />
      )}
    </div>
  );
}
