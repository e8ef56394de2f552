import { Phone, PhoneOff } from "lucide-react";
import { firstNameOf } from "@/core/names";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { LAYER } from "@/ui/layers/layers";
import { useHistoryLayer } from "@/ui/layers/useHistoryLayer";
import { Spinner } from "@/ui/Spinner";
import { CallRoom } from "@/ui/video/CallRoom";
import type { FamilyPanelEntry } from "../care/api";
import type { FamilyCall } from "./api";
import { CallScreen } from "./CallScreen";
import { useFamilyCall } from "./useFamilyCall";

type FamilyVideoCallProps = BackendAccess & { onClose: () => void } & (
    | { mode: "outgoing"; patient: FamilyPanelEntry; call?: never }
    | { mode: "incoming"; call: FamilyCall; patient?: never }
  );

const circle = "relative flex size-28 items-center justify-center rounded-full";
const largeButton = "flex min-h-24 flex-col items-center justify-center gap-2 rounded-xl px-2 font-bold";

/** A video call with a relative's kiosk, from either side. The talk itself runs in the framed room. */
export function FamilyVideoCall({ mode, patient, call: ringing, onClose, ...access }: FamilyVideoCallProps) {
  const { t } = useI18n();
  const { phase, call, end, answer, answering, hangUp } = useFamilyCall(access, {
    patientId: patient?.patient_id,
    ringing,
    onClose,
  });
  useHistoryLayer(true, hangUp);

  const name = firstNameOf(patient?.name || call?.patient_name || ringing?.patient_name);
  // An incoming call may have rung over an open dialog, and stays above it.
  const zIndex = mode === "incoming" ? LAYER.incomingCall : LAYER.callRoom;

  if (end) {
    return (
      <CallScreen
        key="over"
        zIndex={zIndex}
        title={end.said ?? t(end.text, { name })}
        badge={
          <span className={`${circle} bg-white/10`}>
            <PhoneOff size={44} />
          </span>
        }
      >
        <Button size="lg" onClick={onClose}>
          {t("close")}
        </Button>
      </CallScreen>
    );
  }
  if (phase === "ringing_in") {
    return (
      <CallScreen
        zIndex={zIndex}
        title={t("fcall_incoming", { name })}
        hint={t("fcall_incoming_hint")}
        badge={
          <>
            <span className="absolute inset-0 animate-ping rounded-full bg-success/60" />
            <span className={`${circle} bg-success`}>
              <Phone size={44} />
            </span>
          </>
        }
      >
        <button type="button" onClick={hangUp} className={`${largeButton} bg-danger`}>
          <PhoneOff size={28} aria-hidden />
          {t("fcall_decline")}
        </button>
        <button type="button" aria-busy={answering} onClick={answer} className={`${largeButton} bg-success`}>
          {answering ? <Spinner size={28} /> : <Phone size={28} aria-hidden />}
          {t("fcall_answer")}
        </button>
      </CallScreen>
    );
  }
  return (
    <CallRoom
      zIndex={zIndex}
      url={call?.room_url}
      title={t("fcall_title")}
      caption={t(phase === "active" ? "fcall_in_call" : "fcall_calling")}
      name={name}
      hangUpLabel={t("fcall_hang_up")}
      onHangUp={hangUp}
      status={phase !== "active" && call?.room_url && t("fcall_waiting", { name })}
    />
  );
}
