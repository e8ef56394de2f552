import { safeWebAddress } from "@/core/addresses";
import { getVideoEmbedUrl } from "./videoLinks";

interface DoctorVideoProps {
  link: string | undefined;
  title: string;
}

/** A doctor's video in a 16:9 box. Only the player of a known provider is ever framed. */
export function DoctorVideo({ link, title }: DoctorVideoProps) {
  const video = getVideoEmbedUrl(link);
  if (!video) return null;
  const look = "aspect-video w-full rounded-lg bg-navy";
  if (!video.recognised) {
    const file = safeWebAddress(video.url);
    if (!file) return null;
    // biome-ignore lint/a11y/useMediaCaption: the doctor's own file, which comes without captions
    return <video src={file} aria-label={title} controls preload="metadata" className={look} />;
  }
  return (
    <iframe
      src={video.url}
      title={title}
      allow="accelerometer; autoplay; clipboard-write; encrypted-media; gyroscope; picture-in-picture"
      allowFullScreen
      referrerPolicy="strict-origin"
      className={look}
    />
  );
}
