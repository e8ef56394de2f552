import { Camera, CircleCheck, Upload } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FileButton } from "@/ui/fields/FileButton";
import { FormError } from "@/ui/fields/FormError";
import { credentialProblem } from "../fields/uploads";
import { useProblem } from "../fields/useProblem";

interface DocumentCardProps {
  title: string;
  text: string;
  file: File | null;
  onFile: (file: File) => void;
  onCamera: () => void;
}

/** One of the two documents that the verification needs: chosen, or photographed. */
export function DocumentCard({ title, text, file, onFile, onCamera }: DocumentCardProps) {
  const { t } = useI18n();
  const problem = useProblem();

  function choose(chosen: File) {
    const found = credentialProblem(chosen);
    problem.set(found);
    if (!found) onFile(chosen);
  }

  function photograph() {
    problem.set();
    onCamera();
  }

  return (
    <fieldset
      aria-label={title}
      className="flex min-w-0 flex-col gap-2 rounded-lg border border-dashed border-line-strong p-4"
    >
      <p className="mb-auto pb-1 text-xs text-muted">
        <strong className="block text-sm text-ink">{title}</strong>
        {text}
      </p>
      <FileButton
        accept=".jpg,.jpeg,.png,.pdf"
        variant={file ? "soft" : "secondary"}
        icon={file ? CircleCheck : Upload}
        onPick={choose}
      >
        <span className="truncate">{file?.name ?? t("step1personal_subir_archivo")}</span>
      </FileButton>
      <Button variant="secondary" icon={Camera} onClick={photograph}>
        {t("dcf_take_photo")}
      </Button>
      <FormError key={problem.round} text={problem.text} />
      <p className="text-center text-xs text-muted">{t("step1personal_jpg_png_o_pdf_max")}</p>
    </fieldset>
  );
}
