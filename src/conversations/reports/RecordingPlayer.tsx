import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { Spinner } from "@/ui/Spinner";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { CallTranscription } from "../callTranscriptions";
import { getAudioAddress } from "./api";

interface RecordingPlayerProps extends BackendAccess {
  id: CallTranscription["id"];
  hasRecording?: boolean;
  /** Also offers the recording in a tab of its own. */
  openLink?: boolean;
}

export function RecordingPlayer({ id, hasRecording, openLink = false, ...access }: RecordingPlayerProps) {
  const { t } = useI18n();
  const audio = useLoad(hasRecording ? access : undefined, getAudioAddress, id);
  const address = shownOf(audio);

  if (hasRecording && audio.status === "loading") return <Spinner className="my-4 text-brand" />;
  if (!address) return <p className="text-sm text-muted">{t("creport_no_audio")}</p>;
  return (
    <div className="flex flex-wrap items-center gap-x-5">
      {/* biome-ignore lint/a11y/useMediaCaption: the transcript is its caption */}
      <audio
        controls
        preload="none"
        src={address}
        aria-label={t("creport_recording")}
        className="w-full max-w-md"
      />
      {openLink && (
        <span className="py-2 text-xs">
          <ExternalLink href={address}>{t("creport_open_tab")}</ExternalLink>
        </span>
      )}
    </div>
  );
}
