import { useEffect, useEffectEvent, useRef, useState } from "react";
import { readSession, writeSession } from "@/core/storage";
import type { OpenSignal } from "@/patient/record/HealthOverview";
import { kioskDocHome } from "@/session/kioskDocument";
import { SENIOR_OPEN_EVENT, SENIOR_OPEN_KEY } from "@/session/kioskLinks";
import { useDelay } from "@/session/useDelay";
import { useWindowEvent } from "@/session/useWindowEvent";
import { planOf, type SeniorSheet } from "./sections";

/** The overview gets this long to draw and open the block. */
const SCROLL_DELAY_MS = 400;

/** What is open on the senior home. A section asked before the home was there waits in the session store. */
export function useSections(onNavigate: (target: string) => void) {
  const [sheets, setSheets] = useState<Partial<Record<SeniorSheet, boolean>>>({});
  const [talk, setTalk] = useState<{ wake: boolean }>();
  // Each request is a new object, so that the same section opens twice.
  const [openSignal, setOpenSignal] = useState<OpenSignal>();
  const [scroll, setScroll] = useState<{ block: string }>();
  /** The launcher opened the page only for a sheet, and takes over again when it closes. */
  const returnsToLauncher = useRef(false);

  const openSheet = (sheet: SeniorSheet) => setSheets((now) => ({ ...now, [sheet]: true }));

  function closeSheet(sheet: SeniorSheet) {
    setSheets((now) => ({ ...now, [sheet]: false }));
    if (returnsToLauncher.current) kioskDocHome();
    returnsToLauncher.current = false;
  }

  function open(word: string) {
    writeSession(SENIOR_OPEN_KEY, undefined);
    const { sheet, talk, top, expand, block, page } = planOf(word);
    if (sheet) openSheet(sheet);
    if (talk) setTalk({ wake: true });
    if (top) window.scrollTo(0, 0);
    if (expand) setOpenSignal({ section: expand, at: Date.now() });
    if (block) setScroll({ block });
    if (page) onNavigate(page);
  }

  const openWaiting = useEffectEvent(() => {
    const waiting = readSession(SENIOR_OPEN_KEY);
    if (!waiting) return;
    returnsToLauncher.current = planOf(waiting).sheet !== undefined;
    open(waiting);
  });
  useEffect(() => openWaiting(), []);
  useWindowEvent(SENIOR_OPEN_EVENT, ({ detail }) => open(detail));

  useDelay(scroll, SCROLL_DELAY_MS, () =>
    document.getElementById(scroll!.block)?.scrollIntoView({ behavior: "smooth", block: "start" }),
  );

  return { sheets, openSheet, closeSheet, talk, setTalk, openSignal };
}
