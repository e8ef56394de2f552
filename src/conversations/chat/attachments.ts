import type { Hue } from "@/ui/display/hue";
import type { MessageAttachment } from "./records";

export const attachmentKind = ({ mime_type = "", attachment_type }: MessageAttachment) =>
  (["image", "audio", "video"] as const).find(
    (kind) => mime_type.startsWith(`${kind}/`) || attachment_type === kind,
  ) ?? "file";

/** The word and the colour that stand for a file. A name without a dot is its own extension. */
export function fileKindOf(name: string, type = ""): { label: string; hue: Hue } {
  const extension = name.slice(name.lastIndexOf(".") + 1).toLowerCase();
  if (type.startsWith("image/")) return { label: "IMG", hue: "cyan" };
  if (extension === "pdf" || type === "application/pdf") return { label: "PDF", hue: "red" };
  if (["doc", "docx"].includes(extension)) return { label: "DOC", hue: "blue" };
  if (["xls", "xlsx", "csv"].includes(extension)) return { label: "XLS", hue: "green" };
  if (["zip", "rar", "7z"].includes(extension)) return { label: "ZIP", hue: "amber" };
  return { label: extension.toUpperCase().slice(0, 4) || "FILE", hue: "indigo" };
}

export function formatFileSize(bytes: number): string {
  if (bytes < 1024) return `${bytes} B`;
  return bytes < 1024 ** 2 ? `${(bytes / 1024).toFixed(1)} KB` : `${(bytes / 1024 ** 2).toFixed(1)} MB`;
}

export interface VoiceNote {
  recording: Blob;
  seconds: number;
}

/** What waits above the composer. A voice note does so only when it could not be sent. */
export type PendingAttachment = { type: "image" | "file"; file: File } | ({ type: "voice" } & VoiceNote);
