import type { ComponentProps } from "react";
import { Button } from "@/ui/Button";

/** Looks as it will for a patient, and does nothing. */
export function SampleButton(props: ComponentProps<typeof Button>) {
  return <Button aria-disabled tabIndex={-1} {...props} />;
}
