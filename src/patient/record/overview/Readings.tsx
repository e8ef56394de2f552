/*
 * Shows a button with the number of readings, and once opened the latest of them, newest first.
 * The caller holds the state, and nothing here offers to close the list again.
 */
import { ChevronDown } from "lucide-react";
import type { HealthReading } from "@/health/readings";
import type { TextKey } from "@/i18n/lookup";
import { Button } from "@/ui/Button";
import { useWording } from "./wording";

/**
 * Limits the rows, not the count on the button: of 45 readings the button says 45 and the list
 * shows 30.
 */
const MOST_READINGS = 30;

const KIND_NAMES = new Map<string, TextKey>([
  ["blood_pressure", "sh_bp"],
  ["glucose", "sh_glucose"],
  ["weight", "sh_weight"],
]);

interface ReadingsProps {
  readings: HealthReading[];
  open: boolean;
  onOpen: () => void;
}

export function Readings({ readings, open, onOpen }: ReadingsProps) {
  const { say, momentOf } = useWording();
  if (!open) {
    return (
      <Button variant="secondary" size="lg" icon={ChevronDown} onClick={onOpen}>
        {say("sh_see_controls", { n: readings.length })}
      </Button>
    );
  }

  // Sorts a copy, because the array belongs to the caller. Times are compared as text, which puts
  // "2024-05-02" before "2024-05-01". A reading without a time counts as "" and comes last.
  const newest = [...readings].sort((one, other) =>
    (other.measured_at ?? "").localeCompare(one.measured_at ?? ""),
  );
  return (
    <ul className="divide-y">
      {newest.slice(0, MOST_READINGS).map(({ id, kind, display, measured_at }) => {
        // A kind that the map does not know appears under its raw name, so its value is still
        // shown.
        const name = KIND_NAMES.get(kind);
        return (
          <li key={id} className="py-3">
            <p className="text-sm text-muted">{momentOf(measured_at)}</p>
            <p className="flex flex-wrap items-baseline justify-between gap-x-4">
              <span className="font-semibold">{name ? say(name) : kind}</span>
              <bdi className="text-xl font-bold">{display}</bdi>
            </p>
          </li>
        );
      })}
    </ul>
  );
}
