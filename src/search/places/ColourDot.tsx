/** Tells which pins are meant. The ring keeps a dark one visible on the dark theme. */
export function ColourDot({ colour }: { colour: string }) {
  return (
    <span
      aria-hidden
      className="inline-block size-2.5 shrink-0 rounded-full ring-1 ring-white"
      style={{ background: colour }}
    />
  );
}
