import { UserRoundPlus } from "lucide-react";
import type { ComponentProps } from "react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { canShare, openEmptyTab, openLate, share, whatsAppShareUrl } from "@/core/sharing";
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
  const shareFamilyInvite = useAction(
    access,
    (access, id: string, _tab?: Window) => createInvite(access, id),
    {
      failure: { otherwise: "fcare_invite_error", detail: "ignored" },
      subject: person.patient_id,
      onDone({ patient_name, link, code }, _id, tab) {
        const text = t("fcare_invite_text", { name: patient_name || person.name, link, code });
        void share({ text }, (wasDismissed) => {
          const opened = openLate(whatsAppShareUrl(text), tab);
          if (!opened && !wasDismissed) notify(t("ready_press_again"));
        });
      },
    },
  );

  async function invite() {
    const tab = canShare() ? undefined : openEmptyTab();
    if (!(await shareFamilyInvite.run(person.patient_id, tab))) tab?.close();
  }

  return (
    <Button {...look} icon={UserRoundPlus} loading={shareFamilyInvite.busy} onClick={invite}>
      {t("fcare_invite")}
    </Button>
  );
}
