import { PhoneOff } from "lucide-react";
import type { ReactNode } from "react";
import { secureAddress } from "@/core/addresses";
import { Button } from "../Button";
import { LAYER } from "../layers/layers";
import { Overlay } from "../layers/Overlay";
import { Spinner } from "../Spinner";
import { CallBar } from "./CallBar";
import { RoomFrame } from "./RoomFrame";

interface CallRoomProps {
  /** A spinner turns until there is one that may be framed. */
  url: string | undefined;
  /** Names the frame and the whole layer. */
  title: string;
  sharesScreen?: boolean;
  caption: string;
  name: string;
  hangUpLabel: string;
  onHangUp: () => void;
  zIndex?: number;
  /** Floats over the room, such as "waiting for an answer". */
  status?: ReactNode;
}

/** A video call that fills the window: the bar with the way to hang up, and the room. */
export function CallRoom(props: CallRoomProps) {
  const { url, title, sharesScreen, caption, name, status, zIndex = LAYER.callRoom } = props;
  return (
    <Overlay
      zIndex={zIndex}
      role="dialog"
      aria-modal
      aria-label={title}
      // It neither hangs up nor closes what was open before the call.
      onEscape={() => {}}
      className="fixed inset-0 flex animate-fade-in flex-col bg-navy pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)] text-white outline-none"
    >
      <CallBar caption={caption} name={name}>
        <Button
          variant="destructive"
          icon={PhoneOff}
          onClick={props.onHangUp}
          className="shrink-0 animate-arrive"
        >
          {props.hangUpLabel}
        </Button>
      </CallBar>
      <div className="relative grid min-h-0 flex-1 place-items-center">
        {secureAddress(url) ? (
          <RoomFrame url={url} title={title} sharesScreen={sharesScreen} className="absolute inset-0" />
        ) : (
          <Spinner size={40} />
        )}
        {status && (
          <p
            role="status"
            className="pointer-events-none absolute inset-x-4 top-4 mx-auto w-fit rounded-lg bg-black/75 px-4 py-2 text-center text-sm font-semibold"
          >
            {status}
          </p>
        )}
      </div>
    </Overlay>
  );
}
