import type { ComponentProps } from "react";
import { Screen } from "@/ui/Screen";

/** A page beside the verifier's menu. On a phone it ends above the menu's button. */
export function OfficePage(screen: ComponentProps<typeof Screen>) {
  return (
    <main className="max-md:pb-8">
      <Screen maxWidth="6xl" {...screen} />
    </main>
  );
}
