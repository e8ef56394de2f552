/** A photographed page of a paper document. */
export interface CapturedPage {
  file: File;
  /** An address of the picture in this browser; to be released when the page goes. */
  preview: string;
}

/** Gives photographs the names of pages; `pagesBefore` were taken earlier. */
export function capturePages(pictures: readonly File[], pagesBefore: number): CapturedPage[] {
  const stamp = Date.now();
  return pictures.map((picture, place) => {
    const ending = picture.name.slice(picture.name.lastIndexOf(".") + 1).toLowerCase() || "jpg";
    const name = `pagina-${pagesBefore + place + 1}-${stamp}.${ending}`;
    return {
      file: new File([picture], name, { type: picture.type || "image/jpeg" }),
      preview: URL.createObjectURL(picture),
    };
  });
}

export const releasePages = (pages: readonly CapturedPage[]) => {
  for (const { preview } of pages) URL.revokeObjectURL(preview);
};
