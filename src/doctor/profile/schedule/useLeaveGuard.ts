import { useWindowEvent } from "@/session/useWindowEvent";

/** Has the browser ask before the page is closed or reloaded. */
export function useLeaveGuard(active: boolean) {
  useWindowEvent("beforeunload", (event) => event.preventDefault(), active);
}
