import { type RefObject, useLayoutEffect } from "react";

/** Lets a box grow with its text where the style sheet can't. */
export function useGrowingBox(box: RefObject<HTMLTextAreaElement | null>) {
  useLayoutEffect(() => {
    const area = box.current;
    if (!area?.offsetHeight || CSS.supports("field-sizing", "content")) return;
    // What is around it keeps its height meanwhile: a page that was shorter for a moment would scroll.
    const around = area.parentElement!;
    around.style.minHeight = `${around.offsetHeight}px`;
    area.style.height = "auto";
    area.style.height = `${area.scrollHeight + area.offsetHeight - area.clientHeight}px`;
    around.style.minHeight = "";
  });
}
