/*
 * Shows one support chat as a card that folds: the heading button toggles the list of messages,
 * which is rendered only while the card is open.
 */
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { Chevron } from "@/ui/Chevron";
import { classes } from "@/ui/classes";
import { bubbleLook } from "@/ui/text/bubble";
import { serverMomentText } from "../frame/entries";
import type { SupportSession } from "./api";

export function SessionBlock({ session, startsOpen }: { session: SupportSession; startsOpen: boolean }) {
  const { t, locale } = useI18n();
  // startsOpen is read on the first render only. After that the button alone decides, and a later
  // change of the prop has no effect on a mounted card.
  const [open, setOpen] = useState(startsOpen);
  // A start time that can't be read gives "", which the filter drops before joining, so the
  // heading is then just the message count with no stray dot.
  const heading = [
    serverMomentText(session.started_at, locale),
    t("vsup_msgs", { count: session.messages.length }),
  ];

  return (
    <Card>
      <button
        type="button"
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        className="flex min-h-14 w-full items-center justify-between gap-3 rounded-xl px-5 py-3 text-start text-sm font-semibold"
      >
        {heading.filter(Boolean).join(" · ")}
        <Chevron />
      </button>
      {open && (
        <ol className="flex flex-col gap-3 border-t border-line p-4">
          {session.messages.map(({ role, content, created_at }, place) => (
            <li key={place} className={classes(bubbleLook(role === "user" ? "own" : "other"), "max-w-[88%]")}>
              <p dir="auto" className="text-sm whitespace-pre-line">
                {content}
              </p>
              <p className={classes("mt-1 text-end text-xs", role !== "user" && "text-muted")}>
                {serverMomentText(created_at, locale)}
              </p>
            </li>
          ))}
        </ol>
      )}
    </Card>
  );
}
