import { Upload } from "lucide-react";
import { type ReactNode, useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FilePicker } from "@/ui/fields/FilePicker";
import type { NewMedications } from "./useNewMedications";

interface PrescriptionButtonProps {
  adding: NewMedications;
  children: ReactNode;
}

/** Asks for the files of a prescription and has them read. */
export function PrescriptionButton({ adding, children }: PrescriptionButtonProps) {
  const { t } = useI18n();
  const picker = useRef<HTMLInputElement>(null);
  return (
    <>
      <Button
        variant="secondary"
        icon={Upload}
        loading={adding.extracting}
        onClick={() => picker.current?.click()}
      >
        {adding.extracting ? t("analyzing_with_ai") : children}
      </Button>
      <FilePicker ref={picker} onPick={adding.extract} />
    </>
  );
}
