import { useRef, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { createLink, type FollowUpLink } from "./api";

export type ShareLink = ReturnType<typeof useShareLink>;

/** The one link of this opening of the sheet, made when it is first needed and however often it is shared. */
export function useShareLink() {
  const [current, setCurrent] = useState<FollowUpLink>();
  const making = useRef<Promise<FollowUpLink>>(undefined);

  function forget() {
    making.current = undefined;
    setCurrent(undefined);
  }

  async function ensureShareLink(access: BackendAccess): Promise<FollowUpLink> {
    try {
      making.current ??= createLink(access);
      const link = await making.current;
      setCurrent(link);
      return link;
    } catch (error) {
      forget();
      throw error;
    }
  }

  return { current, ensureShareLink, forget };
}
