import { Upload } from "lucide-react";
import { type ComponentProps, useRef } from "react";
import { Button } from "../Button";
import { FilePicker } from "./FilePicker";

export const PICTURE_TYPES = "image/jpeg,image/png,image/webp";

interface FileButtonProps extends Omit<ComponentProps<typeof Button>, "onClick"> {
  accept: string;
  multiple?: boolean;
  /** Never called without a file. */
  onPick: (...files: [File, ...File[]]) => void;
}

export function FileButton({ accept, multiple = false, onPick, ...button }: FileButtonProps) {
  const picker = useRef<HTMLInputElement>(null);
  return (
    <>
      <Button variant="secondary" icon={Upload} {...button} onClick={() => picker.current?.click()} />
      <FilePicker
        ref={picker}
        accept={accept}
        multiple={multiple}
        onPick={([first, ...others]) => onPick(first!, ...others)}
      />
    </>
  );
}
