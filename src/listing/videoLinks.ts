import { HOSTS } from "@/core/settings";

interface VideoEmbed {
  url: string;
  /** Only then may `url` be shown in a frame: it is the player of a provider that we know. */
  recognised: boolean;
}

/** Where a host's name begins: at the start, after a scheme, or after the words around the link. */
const HOST = String.raw`(?:^|//|[^\w./-])(?:[\w-]+\.)*`;
const YOUTUBE = new RegExp(
  String.raw`${HOST}(?:youtu\.be/|youtube(?:-nocookie)?\.com/(?:embed/|v/|watch\?(?:[^\s#]*?&)?v=))([\w-]{11})`,
  "i",
);
const VIMEO = new RegExp(String.raw`${HOST}vimeo\.com/(?:video/)?(\d+)`, "i");

/** The player's address for a link that a doctor has pasted; any other link comes back trimmed. */
export function getVideoEmbedUrl(link: string | null | undefined): VideoEmbed | null {
  const text = link?.trim();
  if (!text) return null;
  const youtube = YOUTUBE.exec(text)?.[1];
  if (youtube) return { url: `${HOSTS.privateVideos}/embed/${youtube}`, recognised: true };
  const vimeo = VIMEO.exec(text)?.[1];
  if (vimeo) return { url: `${HOSTS.videoPlayer}/video/${vimeo}`, recognised: true };
  return { url: text, recognised: false };
}
