import { ChevronDown } from "lucide-react";
import { useState } from "react";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { fieldLook } from "@/ui/fields/FieldFrame";
import { type DateParts, daysOf, fitDay, isComplete, joinDate, splitDate } from "./birthDate";

interface BirthDateSelectProps {
  /** An ISO date, or the empty text. */
  value: string;
  onChange: (value: string) => void;
  className?: string;
  idPrefix?: string;
}

const FIRST_YEAR = 1900;

/** A date of birth in three lists: nobody pages through a calendar back to 1940. */
export function BirthDateSelect({ value, onChange, className, idPrefix = "dob" }: BirthDateSelectProps) {
  const { t, locale } = useI18n();
  const [parts, setParts] = useState(() => splitDate(value));
  const [known, setKnown] = useState(value);

  // An incomplete date is reported as empty, which must not clear what is being chosen.
  if (value !== known) {
    setKnown(value);
    if (isComplete(splitDate(value))) setParts(splitDate(value));
  }

  function choose(change: Partial<DateParts>) {
    const next = fitDay({ ...parts, ...change });
    setParts(next);
    setKnown(joinDate(next));
    onChange(joinDate(next));
  }

  const monthName = new Intl.DateTimeFormat(locale, { month: "long", timeZone: "UTC" });
  const thisYear = new Date().getFullYear();
  const lists = [
    { part: "day", options: count(daysOf(parts), (day) => [day, String(day)]) },
    {
      part: "month",
      options: count(12, (month) => [month, capFirst(monthName.format(Date.UTC(2000, month - 1)))]),
    },
    {
      part: "year",
      options: count(thisYear - FIRST_YEAR + 1, (position) => {
        const year = thisYear + 1 - position;
        return [year, String(year)];
      }),
    },
  ] as const;

  return (
    // Each list is as wide as its longest entry: the year goes to a line of its own rather than be cut.
    <div className="flex flex-wrap gap-1.5 sm:gap-2">
      {lists.map(({ part, options }) => (
        <div key={part} className="relative flex-auto">
          <select
            id={`${idPrefix}-${part}`}
            aria-label={t(`dob_${part}`)}
            value={parts[part]}
            onChange={(event) => choose({ [part]: event.target.value })}
            className={classes(fieldLook, "appearance-none ps-2.5 pe-6 sm:ps-4", className)}
          >
            <option value="">{t(`dob_${part}`)}</option>
            {options.map(([option, label]) => (
              <option key={option} value={option}>
                {label}
              </option>
            ))}
          </select>
          <ChevronDown
            size={16}
            aria-hidden
            className="pointer-events-none absolute inset-y-0 end-1.5 my-auto text-muted"
          />
        </div>
      ))}
    </div>
  );
}

function count(last: number, option: (number: number) => [value: number, label: string]) {
  return Array.from({ length: last }, (_, position) => option(position + 1));
}
