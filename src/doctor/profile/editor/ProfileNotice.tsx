import { useEffect, useRef } from "react";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { Notice } from "@/ui/Notice";
import type { ProfileEditor } from "./useProfileEditor";

/** How the last write went. It stands above the tabs, and the button that was pressed may be far below. */
export function ProfileNotice({ notice }: Pick<ProfileEditor, "notice">) {
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (notice) bringIntoView(place.current);
  }, [notice]);

  if (!notice) return null;
  return (
    <div ref={place} className="scroll-my-28">
      <Notice tone={notice.type === "success" ? "success" : "danger"}>{notice.text}</Notice>
    </div>
  );
}
