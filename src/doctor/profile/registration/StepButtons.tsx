import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";

interface StepButtonsProps {
  onPrev: () => void;
  disabled?: boolean;
  /** The ways forward. */
  children: ReactNode;
}

export function StepButtons({ onPrev, disabled, children }: StepButtonsProps) {
  const { t } = useI18n();
  return (
    <div className="flex flex-col-reverse gap-3 sm:flex-row">
      <Button variant="secondary" disabled={disabled} onClick={onPrev} className="sm:me-auto">
        {t("back_btn")}
      </Button>
      {children}
    </div>
  );
}
