import { Send } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FormButtons } from "@/ui/fields/FormButtons";
import { TextArea } from "@/ui/fields/TextArea";

interface ReplyFormProps {
  /** What the field starts with. */
  reply: string;
  busy: boolean;
  onPublish: (text: string) => void;
  onCancel: () => void;
}

export function ReplyForm({ reply, busy, onPublish, onCancel }: ReplyFormProps) {
  const { t } = useI18n();
  const [text, setText] = useState(reply);
  return (
    <>
      <TextArea
        autoFocus
        dir="auto"
        maxLength={1000}
        label={t("reviews_reply_placeholder")}
        labelHidden
        placeholder={t("reviews_reply_placeholder")}
        value={text}
        onChange={setText}
      />
      <FormButtons onCancel={onCancel} cancelLabel={t("docappt_cancel")}>
        <Button icon={Send} disabled={!text.trim()} loading={busy} onClick={() => onPublish(text)}>
          {t("reviews_reply_publish")}
        </Button>
      </FormButtons>
    </>
  );
}
