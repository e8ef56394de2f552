import { type FormEvent, useId, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { PasswordField } from "@/ui/fields/PasswordField";
import { Sheet } from "@/ui/layers/Sheet";
import type { PasswordRequest } from "./upload";

interface PdfPasswordSheetProps extends PasswordRequest {
  /** Without a password the person gives up. */
  onAnswer: (password?: string) => void;
}

/** Asks for the password of a protected PDF. */
export function PdfPasswordSheet({ filename, wrong, onAnswer }: PdfPasswordSheetProps) {
  const { t } = useI18n();
  const formId = useId();
  const [password, setPassword] = useState("");

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (password) onAnswer(password);
  };

  return (
    <Sheet
      title={filename}
      onClose={() => onAnswer()}
      actions={
        <>
          <Button variant="secondary" onClick={() => onAnswer()}>
            {t("cancel")}
          </Button>
          <Button type="submit" form={formId} disabled={!password}>
            {t("continue_btn")}
          </Button>
        </>
      }
    >
      <form id={formId} onSubmit={submit}>
        <p className="mb-4 text-sm text-muted">{t("pdf_password_ask", { name: filename })}</p>
        <PasswordField
          autoFocus
          autoComplete="off"
          label={t("password")}
          value={password}
          onChange={setPassword}
          error={wrong && !password && t("pdf_password_wrong", { name: filename })}
        />
      </form>
    </Sheet>
  );
}
