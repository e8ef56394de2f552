import { Check, ChevronDown, Search, X } from "lucide-react";
import { useId, useRef, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { MEDICAL_SPECIALTIES } from "@/listing/specialties";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { fieldLook } from "@/ui/fields/FieldFrame";
import { useDismiss } from "@/ui/layers/useDismiss";
import { dropdownLook } from "../places/dropdownLook";
import { localizeSpecialty } from "./specialties";

interface SpecialtyComboboxProps {
  /** Of the text field, for a label. */
  id?: string;
  /** Spanish names. */
  selected: readonly string[];
  onChange: (selected: string[]) => void;
  placeholder?: string;
  single?: boolean;
}

/** Typing narrows the specialties, a press chooses one. */
export function SpecialtyCombobox({
  id,
  selected,
  onChange,
  placeholder,
  single = false,
}: SpecialtyComboboxProps) {
  const { t, language } = useI18n();
  const [open, setOpen] = useState(false);
  const [typed, setTyped] = useState("");
  const field = useRef<HTMLInputElement>(null);
  const listId = useId();
  const holder = useDismiss(open, close);

  const shownName = (name: string) => localizeSpecialty(name, language);
  const without = (name: string) => selected.filter((other) => other !== name);
  const wanted = typed.trim().toLowerCase();
  const options = MEDICAL_SPECIALTIES.filter((name) =>
    `${name} ${shownName(name)}`.toLowerCase().includes(wanted),
  );

  function close() {
    setOpen(false);
    setTyped("");
  }

  function choose(name: string, byKeyboard: boolean) {
    const kept = single ? [] : without(name);
    onChange(selected.includes(name) ? kept : [...kept, name]);
    setTyped("");
    setOpen(!single);
    // After a tap, the phone's keyboard would come up over the results.
    if (!single || byKeyboard) field.current?.focus();
  }

  return (
    <div ref={holder} className="flex flex-col gap-2">
      {selected.length > 0 && (
        <div className="flex flex-wrap items-center gap-1.5">
          {selected.map((name) => (
            <span
              key={name}
              className="flex items-center rounded-2xl bg-brand-soft ps-3.5 text-sm font-semibold text-brand"
            >
              {shownName(name)}
              <button
                type="button"
                aria-label={`${t("esp_remove")} ${shownName(name)}`}
                onClick={() => onChange(without(name))}
                className="grid size-10 shrink-0 place-items-center rounded-full hover:bg-brand-line"
              >
                <X size={16} aria-hidden />
              </button>
            </span>
          ))}
          <Button variant="ghost" size="sm" onClick={() => onChange([])}>
            {t("esp_clear_all")}
          </Button>
        </div>
      )}
      <div className="relative">
        <Search
          size={18}
          aria-hidden
          className="pointer-events-none absolute inset-y-0 start-4 my-auto text-faint"
        />
        <input
          ref={field}
          id={id}
          type="text"
          autoComplete="off"
          aria-controls={open ? listId : undefined}
          placeholder={
            single || selected.length === 0 ? (placeholder ?? t("esp_specialty_ph")) : t("esp_add_specialty")
          }
          value={typed}
          onClick={() => setOpen(true)}
          onChange={(event) => {
            setTyped(event.target.value);
            setOpen(true);
          }}
          className={classes(fieldLook, "px-11")}
        />
        <ChevronDown
          size={18}
          aria-hidden
          className={classes(
            "pointer-events-none absolute inset-y-0 end-4 my-auto text-muted",
            open && "rotate-180",
          )}
        />
        {open && (
          <div id={listId} className={dropdownLook}>
            <div className="max-h-72 overflow-y-auto overscroll-contain p-1.5">
              {options.map((name) => (
                <button
                  key={name}
                  type="button"
                  aria-pressed={selected.includes(name)}
                  onClick={({ detail: clicks }) => choose(name, clicks === 0)}
                  className="flex min-h-11 w-full items-center justify-between gap-3 rounded-md px-3 py-1.5 text-start text-sm hover:bg-sunken aria-pressed:bg-brand-soft aria-pressed:font-semibold aria-pressed:text-brand"
                >
                  {shownName(name)}
                  {selected.includes(name) && <Check size={18} aria-hidden className="shrink-0" />}
                </button>
              ))}
              {options.length === 0 && <p className="p-3 text-sm text-muted">{t("esp_no_specialties")}</p>}
            </div>
          </div>
        )}
      </div>
    </div>
  );
}
