interface RangeTextProps {
  /** A sentence with the place "{range}". */
  text: string;
  range: string;
}

/** Puts a reference range into a sentence. In Arabic, too, it reads as on the paper: "4.5-11", not "11-4.5". */
export function RangeText({ text, range }: RangeTextProps) {
  const [before, after] = text.split("{range}");
  return (
    <>
      {before}
      <bdi dir="ltr">{range}</bdi>
      {after}
    </>
  );
}
