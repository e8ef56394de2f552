import { useState } from "react";
import type { BackendAccess } from "@/core/request";

/** The tools that open over a screen. Once opened, one stays mounted: what was typed in it is there next time. */
export function useTools<Id extends string>({ apiUrl, authHeaders }: BackendAccess) {
  const [open, setOpen] = useState<Id>();
  const [mounted, setMounted] = useState<readonly Id[]>([]);
  return {
    openTool: (id: Id) => {
      setOpen(id);
      setMounted([...mounted, id]);
    },
    isMounted: (id: Id) => mounted.includes(id),
    toolProps: (id: Id) => ({
      isOpen: open === id,
      onClose: () => setOpen(undefined),
      apiUrl,
      authHeaders,
    }),
  };
}
