import type { Load } from "@/session/useLoad";
import { LoadedList } from "./LoadedList";

export function WeekSummary({ week }: { week: Load<string[]> }) {
  return (
    <LoadedList list={week} empty="—">
      {(lines) => (
        <ul className="space-y-1.5 text-sm">
          {lines.map((line, place) => (
            <li key={place} dir="auto" className="ps-3.5 -indent-3.5 wrap-break-word">
              • {line}
            </li>
          ))}
        </ul>
      )}
    </LoadedList>
  );
}
