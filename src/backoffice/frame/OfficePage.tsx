import type { ComponentProps } from "react";
import { Screen } from "@/ui/Screen";

/** A page beside the verifier's menu. */
export function OfficePage(screen: ComponentProps<typeof Screen>) {
  return <Screen as="main" maxWidth="6xl" {...screen} />;
}
