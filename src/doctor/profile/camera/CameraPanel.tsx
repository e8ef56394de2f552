import { Check, RotateCw, SwitchCamera, TriangleAlert, Upload } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { Spinner } from "@/ui/Spinner";
import { photoOf } from "./capturedFile";
import { type Facing, useCamera } from "./useCamera";

interface CameraPanelProps {
  /** With the data address of the JPEG. */
  onUse: (photo: string) => void;
  onGiveUp: () => void;
}

const cover = "absolute inset-0 flex flex-col items-center justify-center gap-4 p-5 text-center";

const flash = (veil: HTMLElement | null) => {
  veil?.animate({ opacity: [0.9, 0.9] }, 200);
};

/** The viewer and its buttons. The camera runs only while this is drawn and has no photo. */
export function CameraPanel({ onUse, onGiveUp }: CameraPanelProps) {
  const { t } = useI18n();
  const [facing, setFacing] = useState<Facing>("environment");
  const [photo, setPhoto] = useState<string>();
  const { video, starting, problem, retry } = useCamera(facing, !photo);
  const mirrored = facing === "user";
  const live = !photo && !problem;

  return (
    <div className="overflow-hidden rounded-xl bg-navy text-white">
      <div className="relative flex min-h-[60dvh] items-center justify-center overflow-hidden bg-black">
        <video
          ref={video}
          muted
          playsInline
          hidden={!live}
          className={classes("absolute inset-0 size-full object-cover", mirrored && "-scale-x-100")}
        />
        {live && (
          <>
            <div className="relative mx-4 flex aspect-[1.586] w-full max-w-85 items-end justify-center rounded-lg border-2 border-dashed border-white p-2 shadow-[0_0_0_100vmax_rgb(0_0_0/0.45)]">
              <p className="absolute top-0 -translate-y-1/2 rounded-full bg-navy px-3 py-1 text-xs font-bold">
                {t("cam_frame")}
              </p>
              <p className="rounded-md bg-navy px-3 py-1.5 text-center text-xs">{t("cam_tip")}</p>
            </div>
            {starting && (
              <p role="status" className={classes(cover, "bg-navy text-sm")}>
                <Spinner size={32} />
                {t("cam_starting")}
              </p>
            )}
            <IconButton
              icon={SwitchCamera}
              label={t("cam_switch")}
              variant="outlined"
              onClick={() => setFacing(mirrored ? "environment" : "user")}
              className="absolute end-3 top-3"
            />
          </>
        )}
        {problem && (
          <div role="alert" className="flex flex-col items-center gap-4 p-5 text-center">
            <TriangleAlert size={40} aria-hidden />
            <p className="max-w-96 text-sm">{t(problem)}</p>
            <div className="flex flex-wrap justify-center gap-3">
              <Button icon={RotateCw} onClick={retry}>
                {t("cam_retry")}
              </Button>
              <Button variant="secondary" icon={Upload} onClick={onGiveUp}>
                {t("cam_upload_instead")}
              </Button>
            </div>
          </div>
        )}
        {photo && (
          <>
            <img src={photo} alt={t("cam_captured")} className="max-h-[70dvh] object-contain" />
            <Badge tone="success" icon={Check} className="absolute start-3 top-3">
              {t("cam_captured")}
            </Badge>
            <div ref={flash} className="pointer-events-none absolute inset-0 bg-white opacity-0" />
          </>
        )}
      </div>
      <div className="flex min-h-24 flex-wrap items-center justify-center gap-3 p-3">
        {photo ? (
          <>
            <Button variant="secondary" icon={RotateCw} onClick={() => setPhoto(undefined)}>
              {t("cam_retake")}
            </Button>
            <Button autoFocus icon={Check} onClick={() => onUse(photo)}>
              {t("cam_use")}
            </Button>
          </>
        ) : (
          <button
            type="button"
            aria-label={t("cam_shoot")}
            title={t("cam_shoot")}
            disabled={starting || Boolean(problem)}
            onClick={() => setPhoto(photoOf(video.current!, mirrored))}
            className="size-18 rounded-full border-4 border-white bg-white bg-clip-content p-1 transition active:scale-95 disabled:opacity-40"
          />
        )}
      </div>
    </div>
  );
}
