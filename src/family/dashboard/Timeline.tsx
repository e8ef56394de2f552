/*
 * Loads the timeline and shows exactly one of four things: loading, failure with retry, an
 * invitation to the family page when empty, or the list. A notice above the entries says whose
 * data they are. The server's order is kept, since nothing here sorts.
 */
import { Activity, TriangleAlert, UsersRound } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { listTimeline } from "./api";
import { TimelineItem } from "./TimelineItem";

/**
 * Extends the access, so the parent spreads the access into the props next to the two named ones;
 * whatever isn't named is gathered back into `access`.
 */
interface TimelineProps extends BackendAccess {
  /** The caregiver's, while it is their own; empty until it is known. */
  ownName?: string;
  onOpenFamily: () => void;
}

/** Recent clinical activity of the relative acted for, else of the caregiver. */
export function Timeline({ ownName, onOpenFamily, ...access }: TimelineProps) {
  const { t } = useI18n();
  const timeline = useLoad(access, listTimeline);

  // Loading and failure must be ruled out first, as `data` is read without a check from here on.
  // It also keeps a failed load from looking like "no activity".
  if (timeline.status === "loading") return <LoadingState />;
  if (timeline.status === "failed") return <LoadFailed onRetry={timeline.reload} />;
  if (timeline.data.length === 0) {
    return (
      <Card>
        <EmptyState
          icon={Activity}
          title={t("caregiver_no_activity")}
          text={t("caregiver_empty_hint")}
          action={
            <Button icon={UsersRound} onClick={onOpenFamily}>
              {t("family_network")}
            </Button>
          }
        />
      </Card>
    );
  }
  // `undefined` is tested before emptiness, because both are falsy but mean different things:
  // `undefined` gives the text for a relative, "" the text for oneself without a name, and a name
  // the text that includes it. Entries carry no id, so their place serves as key.
  return (
    <section className="space-y-6">
      <Notice tone="warning" icon={TriangleAlert}>
        {ownName === undefined
          ? t("caregiver_info")
          : ownName
            ? t("kqr_for_me_name", { name: ownName })
            : t("kqr_for_me")}
      </Notice>
      <ol className="relative space-y-4 before:absolute before:inset-y-2 before:start-5 before:w-px before:bg-line-strong md:before:start-1/2">
        {timeline.data.map((entry, place) => (
          <TimelineItem key={place} entry={entry} />
        ))}
      </ol>
    </section>
  );
}
