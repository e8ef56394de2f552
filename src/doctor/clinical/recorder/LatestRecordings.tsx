/*
 * Shows the four newest recordings in a card, with a button to the full list. The caller loads the
 * recordings and decides what opening the list means. Each row gives the patient, the time and
 * either the kind of visit or that the recording is still being processed.
 */
import { History } from "lucide-react";
import { type CallTranscription, isInPerson, isProcessing } from "@/conversations/callTranscriptions";
import { parseServerTime } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { ListRow } from "@/ui/ListRow";
import { LoadingState } from "@/ui/LoadingState";
import { NotLoaded } from "@/ui/NotLoaded";
import { TitledCard } from "@/ui/TitledCard";

interface LatestRecordingsProps {
  recordings: Load<CallTranscription[]>;
  onSeeAll: () => void;
}

/**
 * A recording without a time counts as 0 and therefore sorts last; undefined would break the
 * subtraction in the sort.
 */
const timeOf = ({ recorded_at }: CallTranscription) => parseServerTime(recorded_at)?.getTime() ?? 0;

/**
 * Copies first, since sort works in place and would reorder the caller's loaded list. Times 10, 30
 * and 20 become 30, 20, 10.
 */
const newestFour = (all: CallTranscription[]) =>
  [...all].sort((one, other) => timeOf(other) - timeOf(one)).slice(0, 4);

/**
 * Processing is asked first, so it hides the kind of visit until it is over.
 */
function labelOf(recording: CallTranscription) {
  if (isProcessing(recording)) return "creport_status_processing";
  return isInPerson(recording) ? "docappt_kind_in_person" : "docappt_kind_video";
}

export function LatestRecordings({ recordings, onSeeAll }: LatestRecordingsProps) {
  const { t, locale } = useI18n();

  // Without a time this is undefined, and the row leaves it out together with its separator.
  const when = ({ recorded_at }: CallTranscription) =>
    parseServerTime(recorded_at)?.toLocaleString(locale, {
      day: "numeric",
      month: "short",
      year: "numeric",
      hour: "2-digit",
      minute: "2-digit",
      hourCycle: locale.startsWith("en") ? "h12" : "h23",
    });

  // Loading and failure must be ruled out before the data is read. Pressing a row opens the full
  // list, not that recording.
  function rows() {
    if (recordings.status === "loading") return <LoadingState className="py-4!" />;
    if (recordings.status === "failed") return <NotLoaded onRetry={recordings.reload} />;
    if (recordings.data.length === 0) return <p className="text-sm text-muted">{t("creport_empty")}</p>;
    return (
      <ul className="-mx-2 -my-3 divide-y divide-line">
        {newestFour(recordings.data).map((recording) => (
          <li key={recording.id}>
            <ListRow
              title={recording.patient_name || t("tx_personal")}
              text={[when(recording), t(labelOf(recording))].filter(Boolean).join(" · ")}
              onClick={onSeeAll}
              className="px-2!"
            />
          </li>
        ))}
      </ul>
    );
  }

  return (
    <TitledCard
      icon={History}
      title={t("tx_latest")}
      end={
        <Button size="sm" variant="soft" onClick={onSeeAll}>
          {t("tx_see_all")}
        </Button>
      }
    >
      {rows()}
    </TitledCard>
  );
}
