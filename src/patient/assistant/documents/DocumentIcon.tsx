import { FileText, Image } from "lucide-react";
import { classes } from "@/ui/classes";
import { hueLook } from "@/ui/display/hue";
import type { LibraryEntry } from "./library";

/** Pictures are blue, prescriptions purple, every other paper red. */
export function DocumentIcon({ category, isImage }: Pick<LibraryEntry, "category" | "isImage">) {
  const Icon = isImage ? Image : FileText;
  return (
    <span
      aria-hidden
      className={classes(
        "flex size-11 shrink-0 items-center justify-center rounded-md",
        hueLook(isImage ? "blue" : category === "receta" ? "purple" : "red"),
      )}
    >
      <Icon size={20} />
    </span>
  );
}
