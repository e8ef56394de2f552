import { FileText, Image } from "lucide-react";
import { IconTile } from "@/ui/IconTile";
import type { LibraryEntry } from "./library";

/** Pictures are blue, prescriptions purple, every other paper red. */
export function DocumentIcon({ category, isImage }: Pick<LibraryEntry, "category" | "isImage">) {
  const hue = isImage ? "blue" : category === "receta" ? "purple" : "red";
  return <IconTile icon={isImage ? Image : FileText} hue={hue} />;
}
