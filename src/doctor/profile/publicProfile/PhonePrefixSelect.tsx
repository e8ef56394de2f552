import { useRef, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Chevron } from "@/ui/Chevron";
import { classes } from "@/ui/classes";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { fieldLook } from "@/ui/fields/FieldFrame";
import { SearchField } from "@/ui/fields/SearchField";
import { useDismiss } from "@/ui/layers/useDismiss";
import { Flag, flagLook } from "./Flag";
import { findDialCodes, PhoneDialCodes } from "./phoneDialCodes";

interface PhonePrefixSelectProps {
  /** Such as "+34". */
  value: string;
  onChange: (dial: string) => void;
}

/** Chooses a dial code by its country. The list spans the nearest positioned box around it. */
export function PhonePrefixSelect({ value, onChange }: PhonePrefixSelectProps) {
  const { t } = useI18n();
  const [open, setOpen] = useState(false);
  const [search, setSearch] = useState("");
  const button = useRef<HTMLButtonElement>(null);
  const holder = useDismiss(open, close);
  const country = PhoneDialCodes.find(({ dial }) => dial === value)?.country;
  const rows = findDialCodes(search);

  function close() {
    setOpen(false);
    setSearch("");
  }

  function choose(dial: string) {
    onChange(dial);
    close();
    button.current?.focus();
  }

  return (
    <div ref={holder} className="shrink-0">
      <button
        ref={button}
        type="button"
        aria-label={`${t("dcf_phone_code")} ${value}`}
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        className={classes(fieldLook, "flex items-center gap-2 px-3!")}
      >
        {country ? <Flag country={country} /> : <span className={flagLook} />}
        {value || "+__"}
        <Chevron />
      </button>
      {open && (
        <div
          ref={bringIntoView}
          className="absolute inset-x-0 top-full z-30 mt-1.5 scroll-my-24 rounded-lg border border-line bg-surface p-2 shadow-lg"
        >
          <SearchField
            autoFocus
            label={t("phoneprefixselect_pais_o_prefijo")}
            value={search}
            onChange={setSearch}
            // It would send the form around it.
            onKeyDown={(event) => event.key === "Enter" && event.preventDefault()}
          />
          <div className="mt-2 max-h-56 overflow-y-auto">
            {rows.map(({ country, name, dial }) => (
              <button
                key={country}
                type="button"
                aria-pressed={dial === value}
                onClick={() => choose(dial)}
                className="flex min-h-11 w-full items-center gap-3 rounded-sm px-2 text-start text-sm hover:bg-sunken aria-pressed:bg-brand-soft aria-pressed:font-semibold"
              >
                <Flag country={country} />
                <span lang="en" className="min-w-0 flex-1">
                  {name}
                </span>
                <span className="text-muted">{dial}</span>
              </button>
            ))}
            {rows.length === 0 && <p className="p-3 text-sm text-muted">{t("profile_no_results")}</p>}
          </div>
        </div>
      )}
    </div>
  );
}
