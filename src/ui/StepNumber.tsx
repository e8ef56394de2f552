/** The number before one of several steps, questions or sources. */
export function StepNumber({ number }: { number: number }) {
  return (
    <span className="grid size-7 shrink-0 place-items-center rounded-full bg-brand-soft text-xs font-bold text-brand">
      {number}
    </span>
  );
}
