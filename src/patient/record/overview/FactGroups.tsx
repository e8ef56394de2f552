/*
 * Lists conditions or allergies in boxes, one for each group that `groupBySource` makes of them,
 * with the source below its items.
 */
import { itemsOf } from "@/health/documents";
import { type DocumentFactSet, groupBySource } from "@/health/facts";
import type { HealthSummary } from "./api";
import { SourceNote } from "./SourceNote";
import type { CiteTools } from "./summaryCiteTools";

interface FactGroupsProps {
  items: string[];
  facts?: DocumentFactSet;
  notes?: HealthSummary["enfermedades"];
  /**
   * Has to come along whenever `notes` do, since the text of a note is drawn through it.
   */
  cites?: CiteTools;
}

/** Conditions or allergies of the profile, under the documents that name them. */
export function FactGroups({ items, facts, notes, cites }: FactGroupsProps) {
  // Finds the note by name, whatever the case: "Asma" gets the note on "asma", but a different
  // spelling gets none. Of several notes with one name the first counts.
  const noteOn = (item: string) =>
    itemsOf(notes).find(({ nombre }) => nombre?.toLowerCase() === item.toLowerCase())?.texto;

  // From here on `items` means those of one group and hides the prop of the same name.
  return groupBySource(items, facts, ["diagnoses", "findings"]).map(({ source, items }, place) => (
    <div key={place} className="flex flex-col gap-2 rounded-lg border p-4">
      <ul className="space-y-1.5">
        {items.map((item, place) => (
          <li key={place}>
            <p className="text-lg font-semibold">
              • <bdi>{item}</bdi>
            </p>
            {noteOn(item) && (
              <p dir="auto" className="text-muted">
                {cites?.withCites(noteOn(item))}
              </p>
            )}
          </li>
        ))}
      </ul>
      <SourceNote source={source} />
    </div>
  ));
}
