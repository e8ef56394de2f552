import { useEffect, useEffectEvent, useState } from "react";
import { useNavigate } from "react-router";
import { secureAddress } from "@/core/addresses";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useRefresh } from "@/session/useRefresh";
import { cancelUrgentConsult, pollUrgentConsult, type UrgentConsult } from "./api";
import {
  askForDoctor,
  checkoutOutcome,
  confirmPayment,
  forgetPending,
  keepPending,
  pendingConsult,
} from "./payment";
import { applyUrgentConsult, IDLE, type UrgentState, wasClosed } from "./urgentConsult";

const POLL_MS = 3000;

const silently = () => "";

/** A patient's way from asking for the doctor on call, over the checkout page and back, into the room. */
export function useUrgentConsult(access: BackendAccess) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const [state, setState] = useState<UrgentState>(IDLE);
  const { phase, consult, running } = state;
  const fail = () => setState({ phase: "error" });

  function apply(answer: UrgentConsult) {
    if (phase === "accepted" && wasClosed(answer)) notify(t("urgent_ended"));
    setState((now) => applyUrgentConsult(now, answer));
  }

  const poll = useAction(access, pollUrgentConsult, {
    subject: running,
    repeat: "replace",
    failure: silently,
    onDone: apply,
  });
  useRefresh(
    { refresh: async () => void (await poll.run(running!)), isReading: () => poll.busy },
    { every: POLL_MS, paused: running === undefined },
  );

  const ask = useAction(access, askForDoctor, {
    failure: silently,
    onFailed: fail,
    onDone(answer) {
      if (!answer.checkout_url) {
        forgetPending();
        return apply(answer);
      }
      const checkout = secureAddress(answer.checkout_url);
      if (!checkout) return fail();
      if (answer.id !== undefined) keepPending(answer.id);
      window.location.assign(checkout);
      setState(IDLE);
    },
  });

  // Once the consult is under way the poll alone moves the screen: a confirmation only settles what is stored.
  const confirm = useAction(access, (asking, id: string, _from: Occasion) => confirmPayment(asking, id), {
    failure: silently,
    onFailed: (_error, _id, from) => from !== "running" && fail(),
    onDone(answer, id, from) {
      const isUnpaid = answer.status === "paying";
      if (!isUnpaid) forgetPending();
      if (from === "storage" && isUnpaid) setState(IDLE);
      else if (from !== "running") apply({ id, ...answer });
    },
  });

  const cancel = useAction(access, cancelUrgentConsult, {
    repeat: "queue",
    failure: { otherwise: "conn_error", detail: "ignored" },
  });

  const resumeUrgentConsult = useEffectEvent(() => {
    const outcome = checkoutOutcome(window.location.search);
    // Or a reload would take the step again.
    if (window.location.search) void navigate(window.location.pathname, { replace: true });
    if (outcome?.cancelled) {
      forgetPending();
      void cancel.run(outcome.id);
      return notify(t("urgent_pay_cancelled"));
    }
    const id = outcome?.id ?? pendingConsult();
    if (!id || ask.busy || confirm.busy || cancel.busy) return;
    if (running !== undefined) return void confirm.run(id, "running");
    keepPending(id);
    setState({ phase: "confirming" });
    void confirm.run(id, outcome ? "checkout" : "storage");
  });

  useEffect(() => {
    resumeUrgentConsult();
    const returned = () => !document.hidden && resumeUrgentConsult();
    document.addEventListener("visibilitychange", returned);
    return () => document.removeEventListener("visibilitychange", returned);
  }, []);

  return {
    phase,
    consult,
    cancelling: cancel.busy,
    ask(reason: string) {
      setState({ phase: "sending" });
      void ask.run(reason);
    },
    async cancel() {
      if (cancel.busy) return;
      setState({ phase, consult });
      if (running !== undefined) await cancel.run(running);
      setState(IDLE);
    },
    startOver: () => setState(IDLE),
  };
}

/** Why a payment is confirmed: the browser came from the checkout, an id is stored, or it still is while polling. */
type Occasion = "checkout" | "storage" | "running";
