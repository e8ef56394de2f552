import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "../Button";
import { classes } from "../classes";

interface FormButtonsProps {
  onCancel: () => void;
  cancelLabel?: string;
  cancelDisabled?: boolean;
  /** Stands apart from the two: the button that deletes. */
  start?: ReactNode;
  className?: string;
  /** The button that saves. */
  children: ReactNode;
}

/** The end of a form, in a sheet's order: saving comes last, and on top where one row is too short. */
export function FormButtons({
  onCancel,
  cancelLabel,
  cancelDisabled,
  start,
  className,
  children,
}: FormButtonsProps) {
  const { t } = useI18n();
  return (
    <div
      className={classes("col-span-full flex flex-wrap-reverse justify-end gap-2 max-sm:*:grow", className)}
    >
      {start && <div className="grid max-sm:w-full sm:me-auto">{start}</div>}
      <Button variant="secondary" disabled={cancelDisabled} onClick={onCancel}>
        {cancelLabel ?? t("cancel")}
      </Button>
      {children}
    </div>
  );
}
