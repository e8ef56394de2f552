import { useState } from "react";
import type { BackendAccess } from "@/core/request";

/** The tools that open over a screen. Once opened, one stays mounted: what was typed in it is there next time. */
export function useTools<Id extends string>({ apiUrl, authHeaders }: BackendAccess) {
  const [open, setOpen] = useState<Id>();
  return {
    openTool: (id: Id) => setOpen(id),
    toolProps: (id: Id) => ({
      isOpen: open === id,
      onClose: () => setOpen(undefined),
      apiUrl,
      authHeaders,
    }),
  };
}
