import { FilePlus2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Notice } from "@/ui/Notice";
import type { Scribe } from "./useScribe";

/** Says whose the notes are, once another patient has been chosen over them. */
export function WrittenForNotice({ writtenFor, newNote }: Pick<Scribe, "writtenFor" | "newNote">) {
  const { t } = useI18n();
  if (!writtenFor) return null;
  return (
    <Notice
      tone="warning"
      title={`${t("scribe_print_patient")} ${writtenFor.name || t("default_patient_name")}`}
      action={
        <Button size="sm" variant="secondary" icon={FilePlus2} onClick={newNote}>
          {t("scribe_new_note")}
        </Button>
      }
    >
      {t("scribe_new_note_hint")}
    </Notice>
  );
}
