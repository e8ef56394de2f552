import { useEffect, useRef, useState } from "react";
import type { TextKey } from "@/i18n/lookup";

export type Facing = "environment" | "user";

async function openCamera(facingMode: Facing): Promise<MediaStream> {
  if (!navigator.mediaDevices?.getUserMedia) throw new DOMException("No camera access", "NotSupportedError");
  return navigator.mediaDevices.getUserMedia({
    audio: false,
    video: { facingMode, width: { ideal: 1920, min: 640 }, height: { ideal: 1080, min: 480 } },
  });
}

function problemOf({ name }: Error): TextKey {
  if (name === "NotAllowedError" || name === "PermissionDeniedError") return "cam_error_denied";
  return name === "NotFoundError" || name === "DevicesNotFoundError" ? "cam_error_none" : "cam_error_generic";
}

/** Shows a camera in `video` while it is `wanted`. One that answers after that is stopped at once. */
export function useCamera(facing: Facing, wanted: boolean) {
  const video = useRef<HTMLVideoElement>(null);
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<{ problem?: TextKey }>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks again
  useEffect(() => {
    const view = video.current;
    if (!wanted || !view) return;
    let stream: MediaStream | undefined;
    let ended = false;
    const stop = () => {
      for (const track of stream?.getTracks() ?? []) track.stop();
    };

    async function start(view: HTMLVideoElement) {
      try {
        stream = await openCamera(facing);
        if (ended) return stop();
        view.srcObject = stream;
        await view.play();
        if (!ended) setOutcome({});
      } catch (error) {
        stop();
        if (!ended) setOutcome({ problem: problemOf(error as Error) });
      }
    }
    void start(view);

    return () => {
      ended = true;
      stop();
      view.srcObject = null;
      setOutcome(undefined);
    };
  }, [facing, wanted, attempt]);

  return {
    video,
    starting: wanted && !outcome,
    problem: outcome?.problem,
    retry: () => setAttempt(attempt + 1),
  };
}
