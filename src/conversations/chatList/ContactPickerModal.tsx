import { UserRoundSearch } from "lucide-react";
import { type RecordId, sameId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { Avatar, initialOf } from "@/ui/Avatar";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { SearchField } from "@/ui/fields/SearchField";
import { ListRow } from "@/ui/ListRow";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { LongList } from "@/ui/LongList";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Spinner } from "@/ui/Spinner";
import { ChatApi } from "../chat/api";
import { contactId, contactName, searchPatients } from "../chat/conversation";

interface ContactPickerModalProps extends BackendAccess {
  search: string;
  onSearch: (search: string) => void;
  /** The patient whose conversation is being made. */
  startingWith?: RecordId;
  onPick: (patientId: RecordId | undefined) => void;
  onClose: () => void;
}

/** Where a doctor chooses the patient to write to. */
export function ContactPickerModal(props: ContactPickerModalProps) {
  const { search, onSearch, startingWith, onPick, onClose, ...access } = props;
  const { t } = useI18n();
  const contacts = useLoad(access, ChatApi.getAvailableContacts);
  const found = searchPatients(shownOf(contacts) ?? [], search);

  return (
    <FullScreenPage title={t("mchat_select_patient")} maxWidth="2xl" onClose={onClose}>
      <Card className="overflow-hidden">
        <SearchField label={t("mchat_search_by_name")} value={search} onChange={onSearch} className="m-4" />
        {contacts.status === "loading" && <LoadingState label={t("mchat_loading_list")} />}
        {contacts.status === "failed" && <LoadFailed onRetry={contacts.reload} />}
        {contacts.status === "ready" && found.length === 0 && (
          <EmptyState icon={UserRoundSearch} title={t("mchat_no_people")} />
        )}
        <LongList items={found} rowHeight={4.25}>
          {(contact) => {
            const id = contactId(contact);
            const initial = initialOf(contact.full_name || contact.first_name || "U");
            return (
              <li key={id} className="border-t border-line">
                <ListRow
                  start={<Avatar vivid fallback={initial} className="size-11" />}
                  title={contactName(contact)}
                  text={contact.specialty || t("mchat_role_patient")}
                  end={
                    sameId(id, startingWith) ? (
                      <Spinner />
                    ) : (
                      <Badge tone="brand">{t("mchat_start_chat")}</Badge>
                    )
                  }
                  onClick={() => onPick(id)}
                />
              </li>
            );
          }}
        </LongList>
      </Card>
    </FullScreenPage>
  );
}
