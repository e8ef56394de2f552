import { Plus, Trash2 } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";

interface PeriodListProps {
  periods: { key: string; when: string; what?: string | null; onDelete: () => void }[];
  /** Said when there are none. */
  none: string;
  addLabel: string;
  onAdd: () => void;
  /** The open form, in the place of the button that adds. */
  children: ReactNode;
}

export function PeriodList({ periods, none, addLabel, onAdd, children }: PeriodListProps) {
  const { t } = useI18n();
  return (
    <div className="flex flex-col items-start gap-3">
      {periods.length === 0 && <p className="text-sm text-muted">{none}</p>}
      <ul className="flex w-full flex-col gap-2 empty:hidden">
        {periods.map(({ key, when, what, onDelete }) => (
          <li key={key} className="flex items-center gap-2 rounded-md bg-canvas py-1 ps-4 pe-1">
            <p className="min-w-0 flex-1 py-1.5 text-sm wrap-anywhere">
              <span className="font-semibold">{when}</span>
              {what && <span className="text-muted"> · {what}</span>}
            </p>
            <IconButton icon={Trash2} label={t("sched_delete")} variant="danger" onClick={onDelete} />
          </li>
        ))}
      </ul>
      {children || (
        <Button variant="soft" size="sm" icon={Plus} onClick={onAdd}>
          {addLabel}
        </Button>
      )}
    </div>
  );
}
