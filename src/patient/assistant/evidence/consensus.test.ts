/*
 * Checks the rules that keep the screen from claiming more than the studies show: when a verdict
 * appears, which badge is used, which citation marks become links and which phases a trial has.
 */
import { expect, test } from "vitest";
import { badgeOf, type ConsensusResult, showMeter, summaryPieces, trialPhases } from "./consensus";

/**
 * The base case that passes each condition; the rows below break one at a time.
 */
const result: ConsensusResult = { status: "ok", question_type: "yes_no", meter: { no: 1 } };

test.each<[string, ConsensusResult, boolean]>([
  ["counted studies on a yes-or-no question", result, true],
  ["an open question", { ...result, question_type: "open" }, false],
  ["no study that answers", { ...result, meter: { yes: 0 } }, false],
  ["studies that nobody summarised", { ...result, status: "no_ai" }, false],
])("%s: a verdict shows or not", (_, given, shown) => expect(showMeter(given)).toBe(shown));

test("a badge that is not known claims nothing", () => {
  expect([badgeOf({ consensus_badge: "red" }), badgeOf({ consensus_badge: "teal" }), badgeOf({})]).toEqual([
    "red",
    "gray",
    "gray",
  ]);
});

test("only marks of studies that are listed become links", () => {
  const article = { source_id: 1, title: "A", authors: "B", journal: "C", url: "" };
  // One article is given, so [1] finds it at index 0, while [2], [0] and [x] stay text.
  expect(summaryPieces("Baja [1][2], o no [0] [x].", [article])).toEqual([
    "Baja ",
    { number: 1, article },
    "[2]",
    ", o no ",
    "[0]",
    " [x].",
  ]);
});

test.each([
  ["PHASE2", ["2"]],
  ["PHASE2/PHASE3", ["2", "3"]],
  ["NA", []],
])("the phases of %s", (phase, phases) => expect([...trialPhases(phase)]).toEqual(phases));
