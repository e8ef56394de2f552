import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { agendaStatusHue, statusLabel } from "./agenda";

export function StatusBadge({ status }: { status: string }) {
  const { t } = useI18n();
  return (
    <Badge hue={agendaStatusHue(status)}>
      <span className="me-1.5 inline-block size-2 rounded-full bg-hue" />
      {statusLabel(t, status)}
    </Badge>
  );
}
