import { CalendarDays, Pencil, Plus } from "lucide-react";
import { weekdayNames } from "@/core/calendar";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { TitledCard } from "@/ui/TitledCard";
import { BlockFields, type Offer } from "./BlockFields";
import { blockText } from "./blockText";
import { DraftForm } from "./DraftForm";
import { applyBlock, type BlockDraft, draftOfBlock, NEW_BLOCK, offered } from "./drafts";
import { type Block, blockPrint, hasValidityRange, rowKey } from "./schedule";

/** The one open form: under this weekday, for this block or a new one. */
export interface BlockForm {
  weekday: number;
  block?: Block;
  draft: BlockDraft;
}

interface WeeklyCardProps {
  blocks: Block[];
  offer: Offer;
  form?: BlockForm;
  onForm: (form: BlockForm | undefined) => void;
  onChange: (blocks: Block[]) => void;
}

/** The hours that hold every week. */
export function WeeklyCard({ blocks, offer, form, onForm, onChange }: WeeklyCardProps) {
  const { t, locale } = useI18n();
  // A save that ends while the form is open gives a new block another key.
  const findAgain = (block: Block) =>
    blocks.find((other) => rowKey(other) === rowKey(block)) ??
    blocks.find((other) => blockPrint(other) === blockPrint(block));
  const edited = form?.block && findAgain(form.block);

  function finish(next: Block[]) {
    onChange(next);
    onForm(undefined);
  }

  return (
    <TitledCard icon={CalendarDays} title={t("sched_weekly_title")}>
      <ul className="-my-3 divide-y divide-line">
        {weekdayNames(locale).map((name, weekday) => {
          const own = blocks
            .filter((block) => block.weekday === weekday && !hasValidityRange(block))
            .sort((one, other) => one.start_time.localeCompare(other.start_time));
          const open = form?.weekday === weekday;
          const draft = open && offered(form.draft, offer.modalities);
          return (
            <li key={weekday} className="flex flex-wrap items-center gap-x-3 gap-y-2 py-3">
              <h3 className="text-sm font-bold max-sm:flex-1 sm:w-24">{capFirst(name)}</h3>
              <div className="flex min-w-0 flex-wrap gap-2 empty:hidden max-sm:order-1 max-sm:w-full sm:flex-1">
                {own.map((block) => (
                  <Button
                    key={rowKey(block)}
                    variant={block === edited ? "primary" : "soft"}
                    size="sm"
                    icon={Pencil}
                    title={t("sched_edit_hint")}
                    aria-expanded={block === edited}
                    onClick={() => onForm({ weekday, block, draft: draftOfBlock(block) })}
                  >
                    {blockText(block, t)}
                  </Button>
                ))}
                {own.length === 0 && !open && <p className="text-xs text-muted">{t("sched_no_blocks")}</p>}
              </div>
              {draft ? (
                <div className="order-2 w-full">
                  <DraftForm
                    key={form.block && rowKey(form.block)}
                    label={capFirst(name)}
                    apply={() => applyBlock(draft, weekday, edited)}
                    onMade={(made) =>
                      finish(
                        edited ? blocks.map((block) => (block === edited ? made : block)) : [...blocks, made],
                      )
                    }
                    onDelete={edited && (() => finish(blocks.filter((block) => block !== edited)))}
                    onCancel={() => onForm(undefined)}
                  >
                    <BlockFields
                      draft={draft}
                      offer={offer}
                      onChange={(fields) => onForm({ ...form, draft: { ...draft, ...fields } })}
                    />
                  </DraftForm>
                </div>
              ) : (
                <Button
                  variant="ghost"
                  size="sm"
                  icon={Plus}
                  onClick={() => onForm({ weekday, draft: NEW_BLOCK })}
                >
                  {t("sched_add_block")}
                </Button>
              )}
            </li>
          );
        })}
      </ul>
    </TitledCard>
  );
}
