/*
 * Asks the caregiver for a phone number and saves it to the account. The typed text lives here,
 * while the saved number goes up through `onSaved`; the parent puts it into its account, and with
 * that its condition for showing this card no longer holds.
 */
import { Phone } from "lucide-react";
import { useState } from "react";
import { saveContact } from "@/account/userAccount";
import { firstNameOf } from "@/core/names";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import type { FamilyPanelEntry } from "../care/api";

/**
 * `people` serves the wording alone; the number is saved for the caregiver, not per person.
 */
interface PhonePromptProps {
  access: BackendAccess;
  people: FamilyPanelEntry[];
  onSaved: (phone: string) => void;
}

/** A caregiver without a number can't be rung from the kiosk. */
export function PhonePrompt({ access, people, onSaved }: PhonePromptProps) {
  const { t } = useI18n();
  const [typed, setTyped] = useState("");
  // Spaces alone count as empty and keep the button disabled, which also stops Enter from
  // submitting the form.
  const phone = typed.trim();
  const saveAccountPhone = useAction(access, saveContact, {
    failure: "fcare_phone_error",
    success: "fcare_phone_saved",
    // If the answer has no number, the one just sent is passed on, so the parent doesn't store an
    // empty phone and keep asking.
    onDone: (account, sent) => onSaved(account?.phone || sent.phone),
  });
  // People without a usable first name are dropped, or the sentence would show gaps. Two people
  // read "A and B" with the translated word, three read "A, B, C".
  const names = people.map(({ name }) => firstNameOf(name)).filter(Boolean);

  return (
    <TitledCard
      title={t("fcare_phone_title")}
      titleAs="h3"
      subtitle={t("fcare_phone_text", { name: names.join(people.length > 2 ? ", " : ` ${t("fcare_and")} `) })}
    >
      <form
        className="flex flex-wrap gap-3"
        onSubmit={(event) => {
          // Without this the browser would submit the form itself and load the page anew.
          event.preventDefault();
          void saveAccountPhone.run({ phone });
        }}
      >
        <TextField
          type="tel"
          autoComplete="tel"
          icon={Phone}
          label={t("fcare_phone_title")}
          labelHidden
          placeholder="+34 600 123 456"
          value={typed}
          onChange={setTyped}
          className="grow-999 basis-52"
        />
        <Button type="submit" disabled={!phone} loading={saveAccountPhone.busy} className="grow">
          {t("fcare_phone_save")}
        </Button>
      </form>
    </TitledCard>
  );
}
