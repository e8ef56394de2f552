import type { ComponentProps } from "react";
import { TextField } from "@/ui/fields/TextField";

/** Takes the link that the map's "share" button gives. */
export function MapsLinkField(props: ComponentProps<typeof TextField>) {
  return <TextField type="url" dir="ltr" placeholder="https://maps.app.goo.gl/..." {...props} />;
}
