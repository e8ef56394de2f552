import { Check, Ellipsis, MessageCircle, UserRoundCheck, UserRoundX, X } from "lucide-react";
import { useNavigate } from "react-router";
import { useI18n } from "@/i18n/useI18n";
import type { AppointmentStatus } from "@/listing/appointment/api";
import { isFeatureEnabled } from "@/session/features";
import { useClock } from "@/session/useClock";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { ActionMenu, type MenuAction } from "@/ui/layers/ActionMenu";
import { type AgendaEntry, startOf } from "./agenda";
import type { Agenda } from "./useAgenda";

interface AppointmentActionsProps {
  entry: AgendaEntry;
  agenda: Pick<Agenda, "change" | "statusToBe">;
  onCancel: () => void;
}

/** What can still happen to an appointment. One that is over offers nothing. */
export function AppointmentActions({ entry, agenda, onCancel }: AppointmentActionsProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const early = useClock((now) => startOf(entry) > now);
  if (entry.status !== "pending" && entry.status !== "confirmed") return null;

  const target = agenda.statusToBe(entry);
  const busy = target !== undefined;
  const becomes = (status: AppointmentStatus) => target === status;
  const hint = early ? t("docappt_not_started") : undefined;

  const more: MenuAction[] = [];
  if (!entry.manual && isFeatureEnabled("chat")) {
    more.push({
      label: t("docappt_message_patient"),
      icon: MessageCircle,
      run: () => navigate("/medical-chat", { state: { initialPatientId: entry.patient_id } }),
    });
  }
  if (!entry.manual && entry.status === "confirmed") {
    more.push({
      label: t("docappt_no_show"),
      icon: UserRoundX,
      disabled: busy || early,
      hint,
      run: () => agenda.change(entry, "no_show"),
    });
  }

  return (
    <div className="ms-auto flex flex-wrap items-center justify-end gap-2 max-sm:w-full max-sm:[&>button]:flex-auto">
      {entry.status === "pending" ? (
        <Button
          variant="success"
          size="sm"
          icon={Check}
          disabled={busy}
          loading={becomes("confirmed")}
          onClick={() => agenda.change(entry, "confirmed")}
        >
          {t("docappt_confirm")}
        </Button>
      ) : (
        <Button
          variant="soft"
          size="sm"
          icon={UserRoundCheck}
          title={hint}
          disabled={busy || early}
          loading={becomes("completed")}
          onClick={() => agenda.change(entry, "completed")}
        >
          {t("docappt_complete")}
        </Button>
      )}
      <Button
        variant="danger"
        size="sm"
        icon={X}
        disabled={busy}
        loading={becomes("cancelled")}
        onClick={onCancel}
      >
        {t("docappt_cancel")}
      </Button>
      {more.length > 0 && (
        <ActionMenu
          actions={more}
          button={(opener) => (
            <IconButton
              {...opener}
              icon={Ellipsis}
              label={t("docappt_more_actions")}
              loading={becomes("no_show")}
              className="size-10"
            />
          )}
        />
      )}
    </div>
  );
}
