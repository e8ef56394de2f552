import { CalendarRange } from "lucide-react";
import { useState } from "react";
import { weekdayNames } from "@/core/calendar";
import { formatDocDate, SHORT_DATE } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { TitledCard } from "@/ui/TitledCard";
import { ToggleChip } from "../fields/ToggleChip";
import { toggled } from "../fields/toggled";
import { BlockFields, type Offer } from "./BlockFields";
import { blockText } from "./blockText";
import { DateRangeFields } from "./DateRangeFields";
import { DraftForm } from "./DraftForm";
import { applyPeriod, NEW_PERIOD, offered, type PeriodDraft } from "./drafts";
import { PeriodList } from "./PeriodList";
import { type Block, datedGroups, rowKey } from "./schedule";

interface PeriodsCardProps {
  blocks: Block[];
  offer: Offer;
  open: boolean;
  onOpen: (open: boolean) => void;
  onChange: (blocks: Block[]) => void;
}

/** The hours that hold between two dates only. */
export function PeriodsCard({ blocks, offer, open, onOpen, onChange }: PeriodsCardProps) {
  const { t, locale } = useI18n();
  const [typed, setTyped] = useState(NEW_PERIOD);
  const draft = offered(typed, offer.modalities);
  const update = (fields: Partial<PeriodDraft>) => setTyped({ ...draft, ...fields });
  const days = weekdayNames(locale, "short");
  const dateText = (date?: string | null) => formatDocDate(date, locale, SHORT_DATE) || "…";

  const periods = datedGroups(blocks).map((group) => {
    const [first] = group;
    const weekdays = days.filter((_, weekday) => group.some((block) => block.weekday === weekday));
    return {
      key: rowKey(first),
      when: `${dateText(first.valid_from)} – ${dateText(first.valid_until)}`,
      what: `${weekdays.join(", ")} · ${blockText(first, t)}`,
      onDelete: () => onChange(blocks.filter((block) => !group.includes(block))),
    };
  });

  function add(made: Block[]) {
    onChange([...blocks, ...made]);
    setTyped(NEW_PERIOD);
    onOpen(false);
  }

  return (
    <TitledCard icon={CalendarRange} title={t("sched_range_title")} subtitle={t("sched_range_desc")}>
      <PeriodList
        periods={periods}
        none={t("sched_range_none")}
        addLabel={t("sched_range_add")}
        onAdd={() => onOpen(true)}
      >
        {open && (
          <DraftForm
            label={t("sched_range_add")}
            apply={() => applyPeriod(draft)}
            onMade={add}
            onCancel={() => onOpen(false)}
          >
            <DateRangeFields from={draft.from} to={draft.to} onChange={update} />
            <div className="col-span-full flex flex-wrap gap-2">
              {days.map((name, weekday) => (
                <ToggleChip
                  key={weekday}
                  pressed={draft.weekdays.includes(weekday)}
                  onClick={() => update({ weekdays: toggled(draft.weekdays, weekday) })}
                >
                  {name}
                </ToggleChip>
              ))}
            </div>
            <BlockFields draft={draft} offer={offer} onChange={update} />
          </DraftForm>
        )}
      </PeriodList>
    </TitledCard>
  );
}
