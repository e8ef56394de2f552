import { MapPin } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { LAYER } from "@/ui/layers/layers";

/** Says why the browser asks for the position, for as long as it does. Presses go through it. */
export function LocationConsentOverlay() {
  const { t } = useI18n();
  return (
    <div
      role="status"
      style={{ zIndex: LAYER.dialog }}
      className="pointer-events-none fixed inset-0 grid animate-fade-in place-items-center bg-navy/50 p-6"
    >
      <Card className="max-w-md px-3">
        <EmptyState icon={MapPin} title={t("location_consent_title")} text={t("location_consent_body")} />
      </Card>
    </div>
  );
}
