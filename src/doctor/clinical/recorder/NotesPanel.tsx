/*
 * Offers an optional text area for notes in a card; the caller owns the text and receives each
 * change.
 */
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { TextArea } from "@/ui/fields/TextArea";

export function NotesPanel(notes: { value: string; onChange: (notes: string) => void }) {
  const { t } = useI18n();
  return (
    <Card className="p-4 sm:p-5">
      <TextArea label={t("tx_notes")} note={t("tx_optional")} placeholder={t("tx_notes_ph")} {...notes} />
    </Card>
  );
}
