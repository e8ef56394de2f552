import { ChevronDown, Languages, Search } from "lucide-react";
import { useRef, useState } from "react";
import { languageAutonym, PreferredLanguages, SupportedLanguages } from "@/i18n/language";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "../classes";
import { TextField } from "../fields/TextField";
import { useDismiss } from "../layers/useDismiss";
import { Spinner } from "../Spinner";

interface LanguageSelectorProps {
  /** "floating" stands in the upper corner of its container; the others stay in the flow of their row. */
  variant?: "default" | "pill" | "floating";
}

const positions = {
  default: "relative z-40",
  pill: "relative z-40",
  floating: "absolute end-6 top-6 z-50",
};

const shapes = {
  default: "rounded-md text-sm",
  pill: "rounded-full max-sm:large-text:gap-1 max-sm:large-text:px-2 text-xs sm:text-sm",
  floating: "rounded-md text-sm",
};

/** Shows the interface language and lets the user change it. */
export function LanguageSelector({ variant = "default" }: LanguageSelectorProps) {
  const { t, language, changeLanguage, translating } = useI18n();
  const [open, setOpen] = useState(false);
  const picker = useDismiss(open, () => setOpen(false));
  const button = useRef<HTMLButtonElement>(null);
  const name = t("change_language", "Change language");

  return (
    <div ref={picker} className={positions[variant]}>
      <button
        ref={button}
        type="button"
        title={name}
        aria-label={`${name}: ${language.toUpperCase()}`}
        aria-haspopup="listbox"
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        className={classes(
          "inline-flex min-h-11 items-center gap-2 border border-line bg-surface px-3.5 font-semibold text-ink",
          "shadow-sm transition-colors hover:bg-sunken",
          shapes[variant],
        )}
      >
        {translating ? (
          <Spinner size={18} className="text-brand" />
        ) : (
          <Languages size={18} aria-hidden className="shrink-0 text-brand" />
        )}
        {language.toUpperCase()}
        <ChevronDown
          size={16}
          aria-hidden
          className={classes(
            "shrink-0 text-muted transition-transform max-sm:large-text:hidden",
            open && "rotate-180",
          )}
        />
      </button>
      {open && (
        <LanguageList
          current={language}
          onChoose={(code) => {
            changeLanguage(code);
            setOpen(false);
            button.current?.focus();
          }}
        />
      )}
    </div>
  );
}

interface LanguageEntry {
  code: string;
  label: string;
}

/** Every language under its own name, those whose texts ship with the application first. */
function languageEntries(): LanguageEntry[] {
  const entry = (code: string) => ({ code, label: languageAutonym(code) });
  const others = SupportedLanguages.filter((code) => !PreferredLanguages.includes(code)).map(entry);
  return [...PreferredLanguages.map(entry), ...others.sort((a, b) => a.label.localeCompare(b.label))];
}

interface LanguageListProps {
  current: string;
  onChoose: (code: string) => void;
}

function LanguageList({ current, onChoose }: LanguageListProps) {
  const { t } = useI18n();
  const [entries] = useState(languageEntries);
  const [search, setSearch] = useState("");
  const sought = search.trim().toLowerCase();
  const found = entries.filter(
    ({ code, label }) => label.toLowerCase().includes(sought) || code.includes(sought),
  );
  const placeholder = t("search_language", "Search language…");

  return (
    <div className="absolute end-0 top-full mt-2 w-64 max-w-[calc(100vw-2rem)] animate-fade-in rounded-lg border border-line bg-surface p-2 shadow-lg">
      <TextField
        label={placeholder}
        labelHidden
        className="[&_input]:pe-2"
        placeholder={placeholder}
        icon={Search}
        value={search}
        onChange={setSearch}
        autoComplete="off"
      />
      <div role="listbox" aria-label={t("change_language")} className="mt-2 max-h-64 overflow-y-auto">
        {found.map(({ code, label }) => (
          <button
            key={code}
            type="button"
            role="option"
            aria-selected={code === current}
            onClick={() => onChoose(code)}
            className={classes(
              "flex min-h-11 w-full items-center justify-between gap-3 rounded-sm px-3 text-start text-sm hover:bg-sunken",
              code === current ? "bg-brand-soft font-bold text-brand" : "text-ink",
            )}
          >
            <span lang={code} className="truncate">
              {label}
            </span>
            <span className="shrink-0 text-muted text-xs uppercase">{code}</span>
          </button>
        ))}
        {found.length === 0 && <p className="py-3 text-center text-muted">—</p>}
      </div>
    </div>
  );
}
