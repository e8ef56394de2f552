import type { ComponentProps } from "react";
import { Badge } from "@/ui/Badge";

/** The adherence in its tone, or a measured value in full ink. */
export function FollowUpChip(badge: Pick<ComponentProps<typeof Badge>, "tone" | "icon" | "children">) {
  return <Badge {...badge} className={badge.tone ? "border" : "border text-ink!"} />;
}
