import { hueClass } from "@/ui/display/hue";
import { type Answer, answerFill, answerHues } from "./consensus";

/** The blade of the fan that stands for an answer, beside that answer's name. */
export function AnswerMark({ answer }: { answer: Answer }) {
  return (
    <span
      aria-hidden
      className={`${hueClass(answerHues[answer])} relative h-5 w-3 shrink-0 overflow-hidden rounded-[0.25rem] border border-hue bg-hue-soft`}
    >
      <span
        className="absolute inset-x-0 bottom-0 bg-hue"
        style={{ height: `${answerFill[answer] * 100}%` }}
      />
    </span>
  );
}
