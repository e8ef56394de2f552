import { CalendarOff } from "lucide-react";
import { type ReactNode, useState } from "react";
import { parseServerTime, SHORT_MOMENT } from "@/core/dates";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { type Modality, modalityKey } from "@/listing/doctorListing";
import { Checkbox } from "@/ui/fields/Checkbox";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import { PickerField } from "../fields/PickerField";
import { DateRangeFields } from "./DateRangeFields";
import { DraftForm } from "./DraftForm";
import {
  type AbsenceDraft,
  applyAbsence,
  applyExtra,
  type ExtraDraft,
  NEW_ABSENCE,
  NEW_EXTRA,
  offered,
} from "./drafts";
import { HoursFields } from "./HoursFields";
import { ModalityField } from "./ModalityField";
import { PeriodList } from "./PeriodList";
import { rowKey, type ScheduleException } from "./schedule";

export type ExceptionKind = ScheduleException["kind"];

interface ExceptionsCardProps {
  exceptions: ScheduleException[];
  modalities: Modality[];
  /** The zone on whose clocks the times are typed. Nothing can be added before it is known. */
  zone?: string;
  /** Of the two forms one is open at a time. */
  open?: ExceptionKind;
  onOpen: (kind: ExceptionKind | undefined) => void;
  onChange: (exceptions: ScheduleException[]) => void;
}

const TEXTS = {
  unavailable: { title: "sched_blocks_title", text: "sched_blocks_desc", add: "sched_add_block_exc" },
  extra: { title: "sched_extra_title", text: "sched_extra_desc", add: "sched_add_extra" },
} satisfies Record<ExceptionKind, Record<string, TextKey>>;

/** Days off, and appointments outside the usual hours. */
export function ExceptionsCard({
  exceptions,
  modalities,
  zone,
  open,
  onOpen,
  onChange,
}: ExceptionsCardProps) {
  const { t, locale, isRtl } = useI18n();
  const [absence, setAbsence] = useState(NEW_ABSENCE);
  const [typedExtra, setExtra] = useState(NEW_EXTRA);
  const extra = offered(typedExtra, modalities);
  const updateAbsence = (fields: Partial<AbsenceDraft>) => setAbsence({ ...absence, ...fields });
  const updateExtra = (fields: Partial<ExtraDraft>) => setExtra({ ...extra, ...fields });
  const momentText = (time: string) => parseServerTime(time)?.toLocaleString(locale, SHORT_MOMENT) ?? "…";
  const close = () => onOpen(undefined);

  function add(made: ScheduleException) {
    onChange([...exceptions, made]);
    if (made.kind === "extra") setExtra(NEW_EXTRA);
    else setAbsence(NEW_ABSENCE);
    close();
  }

  const periodOf = (exception: ScheduleException) => ({
    key: rowKey(exception),
    when: [exception.start_at, exception.end_at].map(momentText).join(isRtl ? " ← " : " → "),
    what:
      exception.kind === "extra"
        ? exception.modality && t(modalityKey(exception.modality, "video"))
        : exception.reason,
    onDelete: () => onChange(exceptions.filter((other) => other !== exception)),
  });

  const section = (kind: ExceptionKind, form: ReactNode) => (
    <fieldset disabled={!zone} className="min-w-0 border-line last:border-t last:pt-5">
      <h3 className="font-bold">{t(TEXTS[kind].title)}</h3>
      <p className="mb-3 text-xs text-muted">{t(TEXTS[kind].text)}</p>
      <PeriodList
        periods={exceptions.filter((exception) => exception.kind === kind).map(periodOf)}
        none={t("sched_no_exceptions")}
        addLabel={t(TEXTS[kind].add)}
        onAdd={() => onOpen(kind)}
      >
        {open === kind && form}
      </PeriodList>
    </fieldset>
  );

  return (
    <TitledCard icon={CalendarOff} title={t("sched_exceptions_title")}>
      {section(
        "unavailable",
        <DraftForm
          label={t("sched_add_block_exc")}
          apply={() => applyAbsence(absence, zone!)}
          onMade={add}
          onCancel={close}
        >
          <DateRangeFields
            from={absence.from}
            to={absence.to}
            oneDay={!absence.allDay}
            onChange={updateAbsence}
          />
          <Checkbox
            label={t("sched_all_day")}
            checked={absence.allDay}
            onChange={(allDay) => updateAbsence({ allDay })}
            className="col-span-full -my-2"
          />
          {!absence.allDay && <HoursFields hours={absence} onChange={updateAbsence} />}
          <TextField
            label={t("sched_reason")}
            labelHidden
            placeholder={t("sched_reason")}
            value={absence.reason}
            onChange={(reason) => updateAbsence({ reason })}
            className="col-span-full"
          />
        </DraftForm>,
      )}
      {section(
        "extra",
        <DraftForm
          label={t("sched_add_extra")}
          apply={() => applyExtra(extra, zone!)}
          onMade={add}
          onCancel={close}
        >
          <PickerField
            type="date"
            label={t("docappt_date")}
            value={extra.date}
            onChange={(date) => updateExtra({ date })}
          />
          <ModalityField
            value={extra.modality}
            choices={modalities}
            onChange={(modality) => updateExtra({ modality })}
          />
          <HoursFields hours={extra} onChange={updateExtra} />
        </DraftForm>,
      )}
    </TitledCard>
  );
}
