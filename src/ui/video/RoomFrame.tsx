import { secureAddress } from "@/core/addresses";
import { classes } from "../classes";

interface RoomFrameProps {
  /** Nothing is framed unless `secureAddress` lets it pass. */
  url: string | undefined;
  title: string;
  /** The room may also show this device's screen. */
  sharesScreen?: boolean;
  className?: string;
}

/** A room of the video service. It gets camera and microphone, and has its own controls for them. */
export function RoomFrame({ url, title, sharesScreen = false, className }: RoomFrameProps) {
  const address = secureAddress(url);
  if (!address) return null;
  return (
    <iframe
      src={address}
      title={title}
      allow={`camera; microphone; fullscreen; ${sharesScreen ? "display-capture; " : ""}autoplay`}
      className={classes("size-full border-0", className)}
    />
  );
}
