/*
 * Lets the doctor gather insurers by typing a name or picking a suggestion, and remove them again.
 * The chosen names live in the parent's form and change only through `update`; the typed text and
 * the open list are local. Both ways of adding end in `add`.
 */
import { ShieldPlus, X } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { isEnter } from "@/ui/fields/isEnter";
import { TextField } from "@/ui/fields/TextField";
import { IconButton } from "@/ui/IconButton";
import { useDismiss } from "@/ui/layers/useDismiss";
import { TitledCard } from "@/ui/TitledCard";
import { toggled } from "../fields/toggled";
import type { CatalogEntry } from "./api";
import { insurerSuggestions, type ListingFields, withInsurer } from "./listingForm";

/** Any name is taken; the catalog only suggests. */
export function InsurersSection({ catalog, values, update }: ListingFields & { catalog: CatalogEntry[] }) {
  const { t } = useI18n();
  const [typed, setTyped] = useState("");
  const [open, setOpen] = useState(false);
  // The ref covers the field and its list, but not the add button beside them, which closes the
  // list itself when it gets the focus.
  const holder = useDismiss(open, () => setOpen(false));
  const chosen = values.insurance_companies;
  // While closed the list has no entries, and the `empty:hidden` style then hides its frame as
  // well.
  const suggestions = open ? insurerSuggestions(catalog, chosen, typed) : [];

  function add(name: string) {
    // Closing comes before the check, so Enter on a blank field still puts the list away.
    setOpen(false);
    // Only spaces count as nothing: no name is added and the text stays as typed.
    if (!name.trim()) return;
    // Trimmed first, so " Mutua " is handed on as "Mutua". The names serve as keys of the chips
    // below, so the list must not hold the same one twice.
    update({ insurance_companies: withInsurer(chosen, name.trim()) });
    setTyped("");
  }

  return (
    <TitledCard icon={ShieldPlus} title={t("profile_section_insurance")}>
      <div className="relative flex gap-2">
        <div ref={holder} className="min-w-0 flex-1">
          <TextField
            label={t("profile_section_insurance")}
            labelHidden
            placeholder={t("profile_insurance_placeholder")}
            autoComplete="off"
            value={typed}
            onFocus={() => setOpen(true)}
            onChange={(text) => {
              setTyped(text);
              // After an addition the list is closed while the field may still have the focus, so
              // `onFocus` would not fire again; typing has to reopen it.
              setOpen(true);
            }}
            onKeyDown={(event) => {
              // Any Enter is kept from submitting a form around the field, even one that `isEnter`
              // does not accept. Only an accepted one adds the name.
              if (event.key === "Enter") event.preventDefault();
              if (isEnter(event)) add(typed);
            }}
          />
          <ul className="absolute inset-x-0 top-full z-30 mt-1.5 rounded-lg border border-line bg-surface p-1.5 shadow-lg empty:hidden">
            {suggestions.map((name) => (
              <li key={name}>
                <button
                  type="button"
                  onClick={() => add(name)}
                  className="min-h-11 w-full rounded-sm px-3 text-start text-sm hover:bg-sunken"
                >
                  {name}
                </button>
              </li>
            ))}
          </ul>
        </div>
        <Button variant="secondary" onFocus={() => setOpen(false)} onClick={() => add(typed)}>
          {t("profile_add")}
        </Button>
      </div>
      <ul className="-mt-1 flex flex-wrap gap-2 empty:hidden">
        {chosen.map((name) => (
          <li
            key={name}
            className="flex min-w-0 items-center rounded-xl bg-brand-soft ps-4 text-sm font-semibold wrap-anywhere text-brand"
          >
            {name}
            <IconButton
              icon={X}
              label={`${t("dcf_remove")} ${name}`}
              onClick={() => update({ insurance_companies: toggled(chosen, name) })}
              className="size-11!"
            />
          </li>
        ))}
      </ul>
    </TitledCard>
  );
}
