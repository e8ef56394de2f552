import { UserRoundPlus } from "lucide-react";
import type { ComponentProps } from "react";
import type { BackendAccess } from "@/core/request";
import { share, shareByWhatsApp } from "@/core/sharing";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { createInvite, type FamilyPanelEntry } from "./api";

interface InviteButtonProps extends ComponentProps<typeof Button> {
  access: BackendAccess;
  person: FamilyPanelEntry;
}

/** Invites another relative to look after the person too. */
export function InviteButton({ access, person, ...look }: InviteButtonProps) {
  const { t } = useI18n();
  const shareFamilyInvite = useAction(access, createInvite, {
    failure: { otherwise: "fcare_invite_error", detail: "ignored" },
    subject: person.patient_id,
    onDone: ({ patient_name, link, code }) => {
      const text = t("fcare_invite_text", { name: patient_name || person.name, link, code });
      void share({ text }, () => shareByWhatsApp(text));
    },
  });
  return (
    <Button
      {...look}
      icon={UserRoundPlus}
      loading={shareFamilyInvite.busy}
      onClick={() => shareFamilyInvite.run(person.patient_id)}
    >
      {t("fcare_invite")}
    </Button>
  );
}
