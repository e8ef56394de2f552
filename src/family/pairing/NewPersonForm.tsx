import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { TextField } from "@/ui/fields/TextField";
import type { NewPerson } from "./api";

interface NewPersonFormProps {
  busy: boolean;
  error?: string;
  onApprove: (person: NewPerson) => void;
  onBack: () => void;
}

/** For a relative without an account: the backend makes one, and the kiosk signs in by itself. */
export function NewPersonForm({ busy, error, onApprove, onBack }: NewPersonFormProps) {
  const { t } = useI18n();
  const [name, setName] = useState("");
  const [relationship, setRelationship] = useState("");
  const complete = name.trim().length >= 2;
  return (
    <form
      className="flex flex-col gap-4"
      onSubmit={(event) => {
        event.preventDefault();
        if (complete) onApprove({ full_name: name.trim(), relationship: relationship.trim() || null });
      }}
    >
      <h2 className="text-2xl font-bold tracking-tight">{t("kqr_new_title")}</h2>
      <p className="-mt-1 text-sm text-muted">{t("kqr_new_text")}</p>
      <TextField
        autoFocus
        autoComplete="off"
        label={t("kqr_new_name")}
        maxLength={80}
        value={name}
        onChange={setName}
      />
      <TextField
        label={t("kqr_new_relationship")}
        hint={t("kqr_new_relationship_hint")}
        maxLength={40}
        value={relationship}
        onChange={setRelationship}
      />
      <FormError text={error} />
      <Button type="submit" size="lg" disabled={!complete} loading={busy}>
        {t("kqr_connect")}
      </Button>
      <Button variant="ghost" onClick={onBack}>
        {t("kqr_back")}
      </Button>
    </form>
  );
}
