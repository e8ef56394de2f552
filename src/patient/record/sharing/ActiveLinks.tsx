import { Link2 } from "lucide-react";
import { formatDocDate } from "@/core/dates";
import { notify } from "@/core/notify";
import { type BackendAccess, mayBeDone } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";
import { Button } from "@/ui/Button";
import { LoadFailed } from "@/ui/LoadFailed";
import { announceSharingChanged, listLinks, revokeLink, SHARING_CHANGED_EVENT } from "./api";
import type { ShareLink } from "./useShareLink";

interface ActiveLinksProps {
  access: BackendAccess;
  link: ShareLink;
}

/** Every link that still opens the follow-up, with the way to end it. */
export function ActiveLinks({ access, link: { current, forget } }: ActiveLinksProps) {
  const { t, locale } = useI18n();
  const earlier = useLoad(access, listLinks);
  useRefresh(earlier, { event: SHARING_CHANGED_EVENT });
  const revoke = useAction(access, revokeLink, {
    failure: { otherwise: "followup_share_error", detail: "ignored" },
    repeat: "queue",
    reload: announceSharingChanged,
    onDone(_answer, revoked) {
      earlier.replace((links) => links.filter(({ id }) => id !== revoked));
      if (current?.id === revoked) forget();
      notify(t("followup_link_revoked"));
    },
    // It may be dead by now, and must not be handed on. If it still opens, it is in the list that is read again.
    onFailed: (error, revoked) => mayBeDone(error) && current?.id === revoked && forget(),
  });

  const others = (shownOf(earlier) ?? []).filter(({ id }) => id !== current?.id);
  const links = current ? [current, ...others] : others;
  return (
    <>
      <div className="flex flex-col gap-3 empty:hidden">
        {links.map(({ id, expires_at }) => (
          <div key={id} className="flex flex-wrap items-center gap-x-3 gap-y-2 rounded-lg bg-sunken p-3">
            <Link2 size={18} aria-hidden className="shrink-0 text-muted" />
            <p className="flex-1 basis-32 text-sm">
              {t("followup_link_active", {
                date: formatDocDate(expires_at, locale, { day: "numeric", month: "long" }) || "—",
              })}
            </p>
            <Button
              variant="danger"
              size="sm"
              loading={revoke.pending.some(([busy]) => busy === id)}
              onClick={() => revoke.run(id)}
            >
              {t("followup_link_revoke")}
            </Button>
          </div>
        ))}
      </div>
      {earlier.status === "failed" && <LoadFailed onRetry={earlier.reload} />}
    </>
  );
}
