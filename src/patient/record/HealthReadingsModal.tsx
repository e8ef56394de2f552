import { X } from "lucide-react";
import { personOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import { TalkingDoctor } from "@/family/TalkingDoctor";
import { getReadings } from "@/health/readings";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { IconButton } from "@/ui/IconButton";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { ReadingForm } from "./readings/ReadingForm";
import { ReadingList } from "./readings/ReadingList";
import { ReadingSaved } from "./readings/ReadingSaved";
import { useReadingEntry } from "./readings/useReadingEntry";

interface HealthReadingsModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  /** With the doctor's portrait, who keeps the senior mode company. */
  senior?: boolean;
}

/** Notes blood pressure, glucose and weight. What was typed outlives closing, but not a change of person. */
export function HealthReadingsModal(props: HealthReadingsModalProps) {
  return <Readings key={personOf(props.authHeaders)} {...props} />;
}

function Readings({ isOpen, onClose, senior = false, ...access }: HealthReadingsModalProps) {
  const { t } = useI18n();
  const readings = useLoad(isOpen ? access : undefined, getReadings, 60);
  const entry = useReadingEntry(access, isOpen, readings.reload);
  const { kind, saved } = entry;
  const showList = () => entry.choose();

  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      onBack={kind && showList}
      backLabel={t(kind ? "health_back" : "senior_close")}
      title={t(kind?.title ?? "senior_vitals_title")}
      actions={
        <>
          {senior && (
            <span aria-hidden className="block size-12">
              <TalkingDoctor fit="cover" className="size-full rounded-full bg-brand-soft" />
            </span>
          )}
          {kind && <IconButton icon={X} label={t("senior_close")} onClick={onClose} />}
        </>
      }
      maxWidth={senior ? "2xl" : "xl"}
    >
      {!kind && <ReadingList readings={readings} onChoose={entry.choose} />}
      {kind &&
        (saved ? (
          <ReadingSaved reading={saved} onDone={showList} />
        ) : (
          <ReadingForm kind={kind} entry={entry} />
        ))}
    </FullScreenPage>
  );
}
