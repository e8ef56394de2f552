/** The lines of `openingHoursLines`. Times are written left to right in every language. */
export function OpeningHoursLines({ lines, title }: { lines: readonly string[]; title?: string }) {
  return (
    <ul title={title} className="space-y-0.5">
      {lines.map((line, place) => (
        <li key={place}>
          <bdi>{line}</bdi>
        </li>
      ))}
    </ul>
  );
}
