/*
 * Shows all support chats of one user, with a link to write to them by mail. The sessions are
 * loaded through useLoad, whose status picks the error or the loading text, while the blocks are
 * drawn from whatever shownOf gives.
 */
import { Mail } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { buttonLook } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { FormError } from "@/ui/fields/FormError";
import { LoadingState } from "@/ui/LoadingState";
import { mailLink } from "../frame/entries";
import { OfficePage } from "../frame/OfficePage";
import { listSupportSessions, type SupportConversationSummary } from "./api";
import { roleText } from "./roleText";
import { SessionBlock } from "./SessionBlock";

interface UserSessionsProps {
  access: BackendAccess;
  user: SupportConversationSummary;
  onBack: () => void;
}

export function UserSessions({ access, user, onBack }: UserSessionsProps) {
  const { t } = useI18n();
  // The loader and its argument are passed separately, so useLoad makes the call itself with the
  // access and this id.
  const sessions = useLoad(access, listSupportSessions, user.user_id);
  const { name, email, role } = user;

  // Only the first session in the order received starts unfolded. The mail link depends on the
  // address alone, so it is there during loading and after a failure as well.
  return (
    <OfficePage
      title={name || email || t("vsup_unknown_user")}
      subtitle={[email, role && roleText(role, t)].filter(Boolean).join(" · ")}
      onBack={onBack}
    >
      {sessions.status === "failed" && <FormError text={t("vsup_error")} />}
      {sessions.status === "loading" && <LoadingState label={t("vsup_loading")} />}
      {shownOf(sessions)?.map((session, place) => (
        <SessionBlock key={session.session_id} session={session} startsOpen={place === 0} />
      ))}
      {email && (
        <a href={mailLink(email)} className={classes(buttonLook("primary", "md"), "self-start")}>
          <Mail size={16} aria-hidden className="shrink-0" />
          {t("vsup_write")}
        </a>
      )}
    </OfficePage>
  );
}
