/*
 * A button that opens a searchable list of checkboxes for choosing several specialties. The
 * selection belongs to the caller: ticks and the clear button send a complete new list of ids
 * through onChange, and the labels are worked out again from what comes back. Only the open state
 * and the typed filter live here.
 */
import { useId, useState } from "react";
import type { RecordId } from "@/core/ids";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Chevron } from "@/ui/Chevron";
import { classes } from "@/ui/classes";
import { Checkbox } from "@/ui/fields/Checkbox";
import { FieldFrame, fieldLook } from "@/ui/fields/FieldFrame";
import { SearchField } from "@/ui/fields/SearchField";
import { useDismiss } from "@/ui/layers/useDismiss";
import { dropdownLook } from "../places/dropdownLook";
import { isSelected, type SpecialtyOption, selectedLabels, toggled } from "./specialtyOptions";

interface SpecialtyMultiSelectProps {
  options: readonly SpecialtyOption[];
  /**
   * Ids, not labels: one option may stand for several of them.
   */
  selected: readonly RecordId[];
  /**
   * Receives the whole new selection, not just the change.
   */
  onChange: (selected: RecordId[]) => void;
  className?: string;
}

export function SpecialtyMultiSelect({ options, selected, onChange, className }: SpecialtyMultiSelectProps) {
  const { t } = useI18n();
  const id = useId();
  const [open, setOpen] = useState(false);
  // Kept outside the dropdown's markup, so the filter is still there when the list is closed and
  // opened again.
  const [typed, setTyped] = useState("");
  // The ref goes on the element around both the button and the list, so that useDismiss counts
  // both as inside.
  const holder = useDismiss(open, () => setOpen(false));
  const labels = selectedLabels(options, selected);
  // Matches anywhere in the label, without regard to case or outer spaces: " CARD " finds
  // "Cardiology". A blank filter keeps all options.
  const matching = options.filter(({ label }) => label.toLowerCase().includes(typed.trim().toLowerCase()));

  // With nothing chosen the joined labels are an empty string, which falls through to the "any"
  // text. Ticking a box does not close the list, so several can be chosen in a row.
  return (
    <FieldFrame id={id} label={t("ss_specialty")} className={className}>
      <div ref={holder} className="relative">
        <button
          id={id}
          type="button"
          aria-expanded={open}
          aria-describedby={`${id}-chosen`}
          onClick={() => setOpen(!open)}
          className={classes(fieldLook, "flex items-center justify-between gap-3 text-start")}
        >
          <span id={`${id}-chosen`} className="truncate">
            {labels.join(", ") || t("ss_specialty_any")}
          </span>
          <Chevron />
        </button>
        {open && (
          <div className={classes(dropdownLook, "flex flex-col gap-1 p-2 lg:min-w-96")}>
            <SearchField autoFocus label={t("ss_specialty_search")} value={typed} onChange={setTyped} />
            <div className="max-h-64 overflow-y-auto overscroll-contain px-2">
              {matching.map((option) => (
                <Checkbox
                  key={option.label}
                  label={option.label}
                  checked={isSelected(option, selected)}
                  onChange={() => onChange(toggled(option, selected))}
                />
              ))}
              {matching.length === 0 && <p className="py-3 text-sm text-muted">{t("ss_specialty_none")}</p>}
            </div>
            {labels.length > 0 && (
              <Button variant="soft" size="sm" onClick={() => onChange([])}>
                {t("ss_clear")}
              </Button>
            )}
          </div>
        )}
      </div>
    </FieldFrame>
  );
}
