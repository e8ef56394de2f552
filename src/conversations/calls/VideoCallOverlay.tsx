import { Phone, PhoneOff } from "lucide-react";
import { type ReactNode, useEffect } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { LAYER } from "@/ui/layers/layers";
import { Overlay } from "@/ui/layers/Overlay";
import { useHistoryLayer } from "@/ui/layers/useHistoryLayer";
import type { RecordedCall } from "../chat/records";
import { CallControl } from "./CallControl";
import { Consultation } from "./Consultation";
import { otherPartyName } from "./call";
import { RingingPanel } from "./RingingPanel";
import { ringTones } from "./ringTones";
import type { Call } from "./useCall";

interface VideoCallOverlayProps extends Call {
  senderId: string | undefined;
  onRecorded: (recorded: RecordedCall) => void;
  /** The conversation, beside the room. */
  children?: ReactNode;
}

/** Covers the conversations while a call is dialled, rings or runs. */
export function VideoCallOverlay(props: VideoCallOverlayProps) {
  const { serial, callStatus, callData = {}, senderId } = props;
  const { t } = useI18n();

  useEffect(() => {
    if (callStatus === "idle") return;
    if (callStatus === "calling") ringTones.playOutgoingRing();
    if (callStatus === "ringing") ringTones.playIncomingRing();
    // No medicine alarm rings into a call.
    document.documentElement.setAttribute("data-in-call", "1");
    return () => {
      ringTones.stop();
      document.documentElement.removeAttribute("data-in-call");
    };
  }, [callStatus]);

  // Otherwise the other party's telephone would ring on.
  const isDialling = callStatus === "calling";
  useHistoryLayer(isDialling, props.onCancel);

  if (callStatus === "idle") return null;
  const { conversation_id: conversationId } = callData;
  const name = otherPartyName(callData, senderId) || t("mchat_role_patient");
  const titles = {
    ringing: t("mchat_calling_you", { name: callData.caller_name || t("mchat_contact") }),
    calling: t("mchat_calling", { name: callData.target_name || t("mchat_user") }),
    "in-call": t("mchat_consult_with", { name }),
  };
  const title = titles[callStatus];

  return (
    <Overlay
      key={serial}
      zIndex={callStatus === "ringing" ? LAYER.incomingCall : LAYER.conversationCall}
      role={callStatus === "ringing" ? "alertdialog" : "dialog"}
      aria-modal
      aria-label={title}
      className="fixed inset-0 flex animate-fade-in overflow-y-auto bg-navy/70 outline-none backdrop-blur-sm"
    >
      {callStatus === "ringing" && (
        <RingingPanel title={title} status={t("mchat_incoming")}>
          <CallControl
            large
            look="danger"
            icon={PhoneOff}
            caption={t("mchat_reject")}
            hint={t("mchat_reject_call")}
            onClick={props.onReject}
          />
          <CallControl
            large
            look="answer"
            icon={Phone}
            caption={t("mchat_answer")}
            hint={t("mchat_answer_call")}
            onClick={props.onAccept}
          />
        </RingingPanel>
      )}
      {callStatus === "calling" && (
        <RingingPanel title={title} status={t("mchat_dialing")}>
          <Button variant="destructive" size="lg" icon={PhoneOff} onClick={props.onCancel}>
            {t("mchat_cancel_call")}
          </Button>
        </RingingPanel>
      )}
      {callStatus === "in-call" && (
        <Consultation
          title={title}
          name={name}
          roomUrl={callData.room_url}
          mayRecord={Boolean(senderId) && conversationId !== undefined}
          onRecorded={(audio) =>
            conversationId !== undefined && props.onRecorded({ conversationId, name, audio })
          }
          onEnd={props.onEnd}
        >
          {props.children}
        </Consultation>
      )}
    </Overlay>
  );
}
