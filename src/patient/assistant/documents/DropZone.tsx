import { Camera, CloudUpload, FolderOpen } from "lucide-react";
import { type DragEvent, useRef, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { FilePicker } from "@/ui/fields/FilePicker";
import { IconTile } from "@/ui/IconTile";
import { ACCEPTED_FILES } from "./upload";

interface DropZoneProps {
  onFiles: (files: File[]) => void;
  onOpenCamera: () => void;
}

/** Takes documents in: chosen, dropped, or photographed. */
export function DropZone({ onFiles, onOpenCamera }: DropZoneProps) {
  const { t } = useI18n();
  const picker = useRef<HTMLInputElement>(null);
  const [dragOver, setDragOver] = useState(false);

  const dragIn = (event: DragEvent) => {
    event.preventDefault();
    setDragOver(true);
  };
  const dragOut = (event: DragEvent) => {
    // Passing over a button inside leaves the zone around it, too.
    if (!event.currentTarget.contains(event.relatedTarget as Node | null)) setDragOver(false);
  };
  const drop = (event: DragEvent) => {
    event.preventDefault();
    setDragOver(false);
    onFiles([...event.dataTransfer.files]);
  };

  return (
    // A label opens its file picker wherever it is pressed; the buttons inside keep their own meaning.
    <label
      onDragOver={dragIn}
      onDragLeave={dragOut}
      onDrop={drop}
      className={classes(
        "flex cursor-pointer flex-col items-center justify-center rounded-xl border-2 border-dashed px-5 py-7 text-center transition-colors lg:py-9",
        dragOver ? "border-brand bg-brand-soft" : "border-brand-line bg-surface hover:bg-brand-soft/40",
      )}
    >
      <FilePicker ref={picker} accept={ACCEPTED_FILES} onPick={onFiles} />
      <IconTile icon={CloudUpload} size="lg" className="mb-4" />
      <span className="text-lg font-bold lg:hidden">{t("mob_upload_title")}</span>
      <span className="mt-1 max-w-88 text-sm text-muted lg:hidden">{t("mob_upload_sub")}</span>
      <span className="hidden text-lg font-bold lg:block">
        {t("documentanalyzer_arrastra_tus_archivos_aqui")}
      </span>
      <span className="mt-1 hidden text-sm text-muted lg:block">
        {t("documentanalyzer_o_haz_clic_para_seleccionarlos")}
      </span>
      <span className="mt-5 flex w-full flex-col justify-center gap-3 sm:w-auto sm:flex-row">
        <Button icon={FolderOpen} onClick={() => picker.current?.click()}>
          {t("documentanalyzer_seleccionar_archivos")}
        </Button>
        <Button variant="secondary" icon={Camera} onClick={onOpenCamera}>
          {t("symptomcamera_titulo")}
        </Button>
      </span>
      <span className="mt-4 hidden max-w-120 text-xs text-muted sm:block">
        {t("documentanalyzer_puedes_subir_uno_o_varios")}
      </span>
    </label>
  );
}
