/*
 * Shows the latest toast until its time is up, without the parent having to clear it. The parent
 * keeps passing the same object, and the component remembers which one has ended.
 */
import { CircleAlert, CircleCheck } from "lucide-react";
import { useState } from "react";
import type { NotifyDetail } from "@/core/notify";
import { useDelay } from "@/session/useDelay";
import { classes } from "@/ui/classes";
import { LAYER } from "@/ui/layers/layers";

export type ReviewToast = NotifyDetail;

const SHOWN_FOR = 4000;
const colours = { success: "bg-success", error: "bg-danger", info: "bg-navy" };

/** The outcome of a decision, at the top: the shared toasts would cover the buttons. Each new one shows anew. */
export function VerificationReviewToast({ toast }: { toast?: ReviewToast }) {
  // Compared by identity, so a new toast with the same text still counts as not ended.
  const [ended, setEnded] = useState<ReviewToast>();
  useDelay(toast, SHOWN_FOR, () => setEnded(toast));

  const Icon = toast?.type === "success" ? CircleCheck : CircleAlert;
  // The status region stays in the page even when empty, so that screen readers notice text put
  // into it. It lets clicks through to what lies beneath.
  return (
    <div
      role="status"
      style={{ zIndex: LAYER.toast }}
      className="pointer-events-none fixed end-4 top-4 ms-4 max-w-md"
    >
      {toast && toast !== ended && (
        <p
          className={classes(
            "flex animate-rise-in gap-3 rounded-lg p-4 text-sm font-semibold text-white shadow-lg",
            colours[toast.type],
          )}
        >
          <Icon size={22} aria-hidden className="shrink-0" />
          <bdi className="min-w-0 wrap-break-word">{toast.message}</bdi>
        </p>
      )}
    </div>
  );
}
