type NoticeType = "info" | "success" | "error";

export const NOTIFY_EVENT = "telau:notify";

export interface NotifyDetail {
  message: string;
  type: NoticeType;
}

declare global {
  interface WindowEventMap {
    [NOTIFY_EVENT]: CustomEvent<NotifyDetail>;
  }
}

/** Raises a short notice near the bottom of the screen. Lost while no `ToastHost` is mounted. */
export function notify(message: unknown, type: NoticeType = "info"): void {
  const text = String(message ?? "");
  if (!text) return;
  try {
    window.dispatchEvent(new CustomEvent<NotifyDetail>(NOTIFY_EVENT, { detail: { message: text, type } }));
  } catch {
    // A notice that cannot be shown must not break what raised it.
  }
}
