import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { agendaStatusHue, statusLabel } from "./agenda";

export function StatusBadge({ status }: { status: string }) {
  const { t } = useI18n();
  return (
    <Badge hue={agendaStatusHue(status)} dot="still">
      {statusLabel(t, status)}
    </Badge>
  );
}
