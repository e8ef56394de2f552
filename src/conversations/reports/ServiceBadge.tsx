/*
 * Tells with icon, colour and words whether a consultation was held in person or by video.
 */
import { Building2, Video } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { isInPerson } from "../callTranscriptions";

export function ServiceBadge({ service }: { service: string | undefined }) {
  const { t } = useI18n();
  // There is no third case: whatever isInPerson turns down is shown as video.
  const inPerson = isInPerson({ service });
  return (
    <Badge icon={inPerson ? Building2 : Video} hue={inPerson ? "violet" : "blue"}>
      {t("creport_service_label", {
        service: t(inPerson ? "creport_service_inperson" : "creport_service_video"),
      })}
    </Badge>
  );
}
