/*
 * One row of the list of support users: name, address, counts with the last activity, and a badge
 * for the role.
 */
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { ListRow } from "@/ui/ListRow";
import { serverMomentText } from "../frame/entries";
import type { SupportConversationSummary } from "./api";
import { roleText } from "./roleText";

export function UserRow({ user, onOpen }: { user: SupportConversationSummary; onOpen: () => void }) {
  const { t, locale } = useI18n();
  // Missing counts are shown as 0. The title falls from name to address to a fixed text, and since
  // it uses ||, an empty name is skipped too.
  const { name, email, role, messages = 0, conversations = 0 } = user;
  const counts = [t("vsup_counts", { messages, conversations }), serverMomentText(user.last_at, locale)];
  return (
    <ListRow
      onClick={onOpen}
      title={name || email || t("vsup_unknown_user")}
      text={
        <>
          {email && (
            <span className="block wrap-anywhere">
              <bdi dir="ltr">{email}</bdi>
            </span>
          )}
          {counts.filter(Boolean).join(" · ")}
        </>
      }
      end={role && <Badge tone={role === "doctor" ? "teal" : "brand"}>{roleText(role, t)}</Badge>}
    />
  );
}
