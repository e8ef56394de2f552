/** A photo or a chosen file, as a form shows it. */
export interface CapturedFile {
  file: File;
  name: string;
  /** Such as "150.0 KB". */
  size: string;
  isImage: boolean;
  previewUrl?: string;
}

export const describeFile = (file: File, previewUrl?: string): CapturedFile => ({
  file,
  name: file.name,
  size: `${(file.size / 1024).toFixed(1)} KB`,
  isImage: file.type.startsWith("image/"),
  previewUrl,
});

/** The video's frame as the data address of a JPEG. */
export function photoOf(video: HTMLVideoElement, mirrored: boolean): string {
  const canvas = document.createElement("canvas");
  canvas.width = video.videoWidth || 1280;
  canvas.height = video.videoHeight || 720;
  const drawing = canvas.getContext("2d");
  if (mirrored) drawing?.setTransform(-1, 0, 0, 1, canvas.width, 0);
  drawing?.drawImage(video, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL("image/jpeg", 0.9);
}

export function capturedPhoto(photo: string, stem: string): CapturedFile {
  const bytes = Uint8Array.from(atob(photo.slice(photo.indexOf(",") + 1)), (byte) => byte.charCodeAt(0));
  return describeFile(new File([bytes], `${stem}_${Date.now()}.jpg`, { type: "image/jpeg" }), photo);
}
