import { useSyncExternalStore } from "react";
import { hideFigureMarks } from "./figureMarks";

/**
 * An answer that is still arriving. Only the message that shows it listens, so a piece costs the same under
 * two messages or two hundred; and it hears of new words once a frame, however fast the pieces come.
 */
export class GrowingText {
  private words = "";
  private readonly listeners = new Set<() => void>();
  private frame?: number;

  get text(): string {
    return this.words;
  }

  append(piece: string): void {
    this.words += piece;
    this.frame ??= requestAnimationFrame(() => {
      this.frame = undefined;
      for (const listener of this.listeners) listener();
    });
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

const neverChanges = () => () => {};

/** The words of a message, which may still be arriving. */
export function useGrowingText(answer: GrowingText | undefined, words: string): string {
  return useSyncExternalStore(answer?.subscribe ?? neverChanges, () => answer?.text ?? words);
}

/** Whether the last line opens a mark that it doesn't close. The asterisk of a list is none. */
function isOpen(words: string, mark: string): boolean {
  const line = words.slice(words.lastIndexOf("\n") + 1).replace(/^\s*\* /, "");
  return hideFigureMarks(line).split(mark).length % 2 === 0;
}

/** Ends bold words that are still being written, so that no asterisks flash up. */
export function closeBold(words: string): string {
  if (!isOpen(words, "**") && !isOpen(words, "*")) return words;
  // Half a mark, or one with nothing behind it yet.
  const whole = words.replace(/\*+$/, "");
  return isOpen(whole, "**") ? `${whole.trimEnd()}**` : whole;
}
