import { Trash2 } from "lucide-react";
import type { FormEvent, ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { allReadable } from "@/ui/fields/allReadable";
import { FormButtons } from "@/ui/fields/FormButtons";
import { FormError } from "@/ui/fields/FormError";
import { useProblem } from "../fields/useProblem";
import type { Applied } from "./drafts";

interface DraftFormProps<Made> {
  label: string;
  apply: () => Applied<Made>;
  onMade: (made: Made) => void;
  onCancel: () => void;
  onDelete?: () => void;
  children: ReactNode;
}

/** Frames a form that changes the schedule on the screen. Nothing is sent from here. */
export function DraftForm<Made>({
  label,
  apply,
  onMade,
  onCancel,
  onDelete,
  children,
}: DraftFormProps<Made>) {
  const { t } = useI18n();
  const problem = useProblem();

  function submit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    if (!allReadable(event.currentTarget)) return;
    const applied = apply();
    if ("made" in applied) onMade(applied.made);
    else problem.set(applied.problem);
  }

  return (
    <form
      ref={bringIntoView}
      aria-label={label}
      noValidate
      onSubmit={submit}
      className="grid w-full scroll-my-28 grid-cols-1 gap-4 rounded-lg border border-brand-line bg-canvas p-3 sm:grid-cols-2 sm:p-4"
    >
      {children}
      <FormError key={problem.round} text={problem.text} className="col-span-full" />
      <FormButtons
        onCancel={onCancel}
        cancelLabel={t("sched_cancel")}
        start={
          onDelete && (
            <Button variant="danger" icon={Trash2} onClick={onDelete}>
              {t("sched_delete")}
            </Button>
          )
        }
      >
        <Button type="submit">{t("sched_ok")}</Button>
      </FormButtons>
    </form>
  );
}
